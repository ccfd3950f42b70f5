const path = require('node:path');

const platformRoom = path.join(__dirname, '..', 'src', 'platform') + path.sep;

// In tests, the modules of `src/platform` resolve to their browser versions, so that no SDK needs a mock. All
// other modules resolve to their phone versions.
module.exports = (request, options) => {
  if (options.basedir.includes('react-native-worklets') || request === 'react-native-worklets') {
    // Skips the package's `native` files, because they look for a native module when they load.
    const extensions = options.extensions?.filter((extension) => !extension.includes('native'));
    return options.defaultResolver(request, { ...options, extensions });
  }
  const found = options.defaultResolver(request, options);
  if (!found.startsWith(platformRoom) || /\.web\.tsx?$/.test(found)) return found;
  const twin = found.replace(/\.(tsx?)$/, '.web.$1');
  try {
    return options.defaultResolver(twin, options);
  } catch {
    return found;
  }
};
