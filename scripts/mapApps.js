const { withAndroidManifest } = require('expo/config-plugins');

const packages = ['com.autonavi.minimap', 'com.baidu.BaiduMap', 'com.tencent.mm'];

/** Android hides other apps from an app that does not name them; the way to a place opens in one of these. */
module.exports = (config) =>
  withAndroidManifest(config, (withManifest) => {
    const { manifest } = withManifest.modResults;
    const [queries = {}] = manifest.queries ?? [];
    queries.package = packages.map((name) => ({ $: { 'android:name': name } }));
    manifest.queries = [queries];
    return withManifest;
  });
