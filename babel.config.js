// In jest, components beside or below a file load on first use, as metro's inlineRequires does in the app.
const lazyImports = name => /^\.\/(\w+\/)*[A-Z]/.test(name);

module.exports = api => ({
  presets: [['babel-preset-expo', api.env('test') ? { lazyImports } : {}]],
});
