const { Fragment } = require("react");

/** What the router asks of its native stack, its screens and its page heads when it starts; none is used in the browser. */
exports.createNativeStackNavigator = () => ({ Navigator: () => null });
exports.featureFlags = { experiment: {} };
exports.Head = { Provider: Fragment };
