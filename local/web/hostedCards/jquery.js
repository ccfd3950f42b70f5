/* The app's page needs jQuery only for the postMessage plugin, so an empty object is enough. */
window.jQuery = {};
