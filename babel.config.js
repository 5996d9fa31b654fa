/**
 * The React Compiler keeps what a component computed until its props or state change. Screens and cards write
 * dates and labels in the language in use, which it can't see, so they are drawn as they stand; the kit
 * beneath them, where typing and scrolling happen, is compiled.
 */
const compiled = /\/(src|kit)\/(?!features\/|components\/(cards|organization|clinical)\/)/;

module.exports = (api) => {
  // Jest runs CommonJS, where `import()` has to become a require.
  const plugins = api.env("test") ? ["@babel/plugin-transform-dynamic-import"] : [];
  const isCompiled = (file) => compiled.test(file.replaceAll("\\", "/")) && !file.includes("node_modules");
  return { presets: [["babel-preset-expo", { "react-compiler": { sources: isCompiled } }]], plugins };
};
