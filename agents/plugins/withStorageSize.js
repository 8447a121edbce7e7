const { withGradleProperties } = require('expo/config-plugins');

const KEY = 'AsyncStorage_db_size_in_MB';

/** Raises the key-value store's limit on Android, 6 MB by default: what is kept for reading offline needs more. */
module.exports = (config, { megabytes }) =>
  withGradleProperties(config, (native) => {
    const others = native.modResults.filter((item) => item.key !== KEY);
    native.modResults = [...others, { type: 'property', key: KEY, value: String(megabytes) }];
    return native;
  });
