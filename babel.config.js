// In jest, components beside or below a file load on first use, as metro's inlineRequires does in the app.
const lazyImports = name => /^\.\/(\w+\/)*[A-Z]/.test(name);

// A browser runs animations on its one thread, and needs no copy of their code as text.
const forBrowser = {
  presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
  plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true, substituteWebPlatformChecks: true }]],
};

module.exports = api =>
  api.caller(caller => caller?.platform === 'web')
    ? forBrowser
    : { presets: [['babel-preset-expo', api.env('test') ? { lazyImports } : {}]] };
