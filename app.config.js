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
    android: { package: "example.talvo.app" },
    web: { bundler: "metro", output: "single" },
    plugins: [
      ["expo-router", { root: routes, sitemap: false, asyncRoutes: { web: true, default: false } }],
      "expo-speech-recognition",
    ],
    experiments: { reactCompiler: true },
  },
};
