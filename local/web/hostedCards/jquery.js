/* The pages of the app load it for the plugin below; they need nothing else of it. */
window.jQuery = {};
