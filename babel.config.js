/** Tests are drawn as they stand: they change what their components read from outside. */
const isCompiled = (file) => !/\.test\.tsx?$/.test(file);

module.exports = (api) => {
  // Jest runs CommonJS, where `import()` has to become a require.
  const plugins = api.env("test") ? ["@babel/plugin-transform-dynamic-import"] : [];
  return { presets: [["babel-preset-expo", { "react-compiler": { sources: isCompiled } }]], plugins };
};
