module.exports = (api) => {
  // Jest runs CommonJS, where `import()` has to become a require.
  const plugins = api.env("test") ? ["@babel/plugin-transform-dynamic-import"] : [];
  return { presets: ["babel-preset-expo"], plugins };
};
