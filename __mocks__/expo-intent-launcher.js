/** The tests run without the device's own modules. */
exports.startActivityAsync = async () => ({ resultCode: 0 });
