const { transform } = require("jest-expo/android/jest-preset");

/** The tests run what the React Compiler makes of the sources, as the built application does. */
const compiled = Object.fromEntries(
  Object.entries(transform).map(([files, transformer]) => {
    const [name, options] = [transformer].flat();
    if (name !== "babel-jest") return [files, transformer];
    return [files, [name, { ...options, caller: { ...options.caller, supportsReactCompiler: true } }]];
  }),
);

/** Unit and component tests; the browser journeys stand in e2e/ and run under Playwright. */
module.exports = {
  preset: "jest-expo/android",
  transform: compiled,
  testMatch: ["<rootDir>/{src,server,kit,scripts}/**/*.test.{ts,tsx}"],
  // On a new clone the first test of a file waits for its modules to be compiled.
  testTimeout: 30_000,
  moduleNameMapper: { "^#/(.*)$": "<rootDir>/src/$1" },
  transformIgnorePatterns: [
    "/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|@expo-google-fonts|react-navigation|@react-navigation|country-flag-icons|@noble|idb-keyval|standard-navigation|react-native-.*))",
    "/node_modules/react-native-reanimated/plugin/",
  ],
};
