namespace Engine; public static class Clock { }
