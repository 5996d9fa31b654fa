/**
 * What libraries that take `react-native` as a whole ask of it in the browser. The whole would make the first page wait
 * for lists, dialogs and inputs; the application's own files name each component, and so bring only what they use.
 */
exports.ActivityIndicator = require("react-native-web/dist/exports/ActivityIndicator").default;
exports.I18nManager = require("react-native-web/dist/exports/I18nManager").default;
exports.Image = require("react-native-web/dist/exports/Image").default;
exports.Platform = require("react-native-web/dist/exports/Platform").default;
exports.Pressable = require("react-native-web/dist/exports/Pressable").default;
exports.StyleSheet = require("react-native-web/dist/exports/StyleSheet").default;
exports.Text = require("react-native-web/dist/exports/Text").default;
exports.View = require("react-native-web/dist/exports/View").default;
exports.useColorScheme = require("react-native-web/dist/exports/useColorScheme").default;
