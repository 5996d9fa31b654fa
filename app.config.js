/** The developers' kit page is the same project with routes of its own, named by APP_ROUTES. */
const routes = process.env.APP_ROUTES ?? "src/routes";

module.exports = {
  expo: {
    name: "TALVO",
    slug: "talvo",
    scheme: "talvo",
    version: "1.0.0",
    platforms: ["android", "web"],
    orientation: "default",
    userInterfaceStyle: "automatic",
    icon: "./assets/icon.png",
    android: {
      package: "example.talvo.app",
      // Health records stay on the device; without its keys a copy could not be opened either.
      allowBackup: false,
      adaptiveIcon: {
        foregroundImage: "./assets/icon-foreground.png",
        monochromeImage: "./assets/icon-foreground.png",
        backgroundColor: "#006d5b",
      },
      permissions: ["android.permission.CAMERA"],
      // Packages and the project's template ask for these, but nothing here uses them. Pages with dictation will
      // need RECORD_AUDIO and the plugin "expo-speech-recognition".
      blockedPermissions: [
        "android.permission.RECORD_AUDIO",
        "android.permission.VIBRATE",
        "android.permission.SYSTEM_ALERT_WINDOW",
        "android.permission.READ_EXTERNAL_STORAGE",
      ],
    },
    web: { bundler: "metro", output: "single" },
    plugins: [
      ["expo-router", { root: routes, sitemap: false, asyncRoutes: { web: true, default: false } }],
      ["expo-splash-screen", { image: "./assets/icon.png", imageWidth: 100, backgroundColor: "#585572" }],
    ],
    // The time of the build, as "2026-01-31T12:00:00Z"; without one no newer build is offered.
    extra: { buildId: process.env.BUILD_ID },
    experiments: { reactCompiler: true },
  },
};
