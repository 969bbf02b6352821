// In jest, components beside a file load on first use, as metro's inlineRequires does in the app.
const lazyImports = name => /^\.\/[A-Z]/.test(name);

module.exports = api => ({
  presets: [['babel-preset-expo', api.env('test') ? { lazyImports } : {}]],
});
