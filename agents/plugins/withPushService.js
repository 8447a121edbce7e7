/** Order alerts come through Firebase, which knows the app by its services file. Without one a build has no alerts. */
module.exports = (config) => {
  const file = process.env.GOOGLE_SERVICES_FILE;
  return file ? { ...config, android: { ...config.android, googleServicesFile: file } } : config;
};
