namespace Ondrel; internal static class Marker;
