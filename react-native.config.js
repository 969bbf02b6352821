// The crash reporter's build script fails without its service's file. `pod install` run by hand reads no `.env`.
module.exports = {
  dependencies: process.env.GOOGLE_SERVICES_FILE_IOS
    ? {}
    : { '@react-native-firebase/crashlytics': { platforms: { ios: { scriptPhases: [] } } } },
};
