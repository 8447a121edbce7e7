// Builds Metro's configuration with the shared function, for this app's own folder.
module.exports = require('../babel/metroConfig')(__dirname);
