const { withMainActivity } = require('expo/config-plugins');

const CLASS = 'class MainActivity : ReactActivity() {\n';

const KEEP_LINK = `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/**
 * Android may end the app while the user is on Google's page. It then hands over the link that leads back before any
 * script runs. Kept as the activity's own, the link is still there when the script asks what opened the app.
 */
module.exports = (config) =>
  withMainActivity(config, (native) => {
    const { contents } = native.modResults;
    if (contents.includes(KEEP_LINK)) return native;
    if (!contents.includes(CLASS)) throw new Error('MainActivity has changed: it must still keep the latest link.');
    native.modResults.contents = contents.replace(CLASS, CLASS + KEEP_LINK);
    return native;
  });
