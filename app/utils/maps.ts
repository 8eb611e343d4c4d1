import { Linking } from 'react-native';

import { settings } from '@/app/config';
import { isAndroid, isIOS } from '@/app/theme';

export type MapTarget = {
  lon?: number | string;
  lat?: number | string;
  name?: string;
  /** "gaode" or "baidu". For any other name, the web map of "gaode" opens. */
  targetAppName?: string;
};
type System = 'android' | 'ios' | 'other';

const intent = '#Intent;scheme=bdapp;package=com.baidu.BaiduMap;end';

/**
 * Returns two links for directions to a place: `app` opens the map app, and `web` opens the web map. In a browser,
 * `app` is empty.
 */
export function createMapLinks(
  { lon = 0, lat = 0, name = '目标地址', targetAppName = 'gaode' }: MapTarget,
  system: System,
) {
  const title = encodeURIComponent(name);
  const source = encodeURIComponent(settings.webMaps.source);
  if (targetAppName === 'baidu') {
    const route = `destination=name:${title}|latlng:${lat},${lon}&mode=driving&coord_type=gcj02&src=${source}`;
    const query = `destination=latlng:${lat},${lon}|name=${title}&mode=driving&coord_type=gcj02&output=html&src=${source}`;
    return {
      app: system === 'other' ? '' : `baidumap://map/direction?${route}${intent}`,
      web: `${settings.webMaps.baidu}/direction?${query}`,
    };
  }
  const appUrl = { android: 'androidamap://route', ios: 'iosamap://path', other: '' }[system];
  const route = `sourceApplication=appname&dev=0&m=0&t=0&dlon=${lon}&dlat=${lat}&dname=${title}`;
  return {
    app: appUrl && targetAppName === 'gaode' ? `${appUrl}?${route}` : '',
    web: `${settings.webMaps.gaode}/navigation?to=${lon},${lat},${title}&mode=car&coordinate=gaode`,
  };
}

/** Opens directions to a place in a map app, or in a web map if that app is missing. */
export async function turn2MapApp(target: MapTarget) {
  if (!Number(target.lat ?? 0) && !Number(target.lon ?? 0)) return;
  const { app, web } = createMapLinks(target, isAndroid ? 'android' : isIOS ? 'ios' : 'other');
  try {
    await Linking.openURL(app && (await Linking.canOpenURL(app)) ? app : web);
  } catch {
    // No map could be opened, so the user stays on the page.
  }
}
