/** In place of the router's native stack, which no layout uses in the browser. */
exports.createNativeStackNavigator = () => ({ Navigator: () => null });
