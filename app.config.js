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
    // Health records stay on the device; without its keys a copy could not be opened either.
    android: { package: "example.talvo.app", allowBackup: false },
    web: { bundler: "metro", output: "single" },
    plugins: [
      ["expo-router", { root: routes, sitemap: false, asyncRoutes: { web: true, default: false } }],
      ["expo-splash-screen", { image: "./assets/icon.png", imageWidth: 100, backgroundColor: "#585572" }],
      "expo-speech-recognition",
    ],
    // The time of the build, as "2026-01-31T12:00:00Z"; without one no newer build is offered.
    extra: { buildId: process.env.BUILD_ID },
    experiments: { reactCompiler: true },
  },
};
