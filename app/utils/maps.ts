import { Linking } from 'react-native';

import { settings } from '@/app/config';
import { isAndroid, isIOS } from '@/app/theme';

export type Target = {
  lon?: number | string;
  lat?: number | string;
  name?: string;
  /** "gaode" or "baidu"; any other gets the first one's web map. */
  targetAppName?: string;
};
type System = 'android' | 'ios' | 'other';

const intent = '#Intent;scheme=bdapp;package=com.baidu.BaiduMap;end';

/** The links that lead to a place: into the map app, where the system has one, and to a web map. */
export function mapLinks({ lon = 0, lat = 0, name = '目标地址', targetAppName = 'gaode' }: Target, system: System) {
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
  const scheme = { android: 'androidamap://route', ios: 'iosamap://path', other: '' }[system];
  const route = `sourceApplication=appname&dev=0&m=0&t=0&dlon=${lon}&dlat=${lat}&dname=${title}`;
  return {
    app: scheme && targetAppName === 'gaode' ? `${scheme}?${route}` : '',
    web: `${settings.webMaps.gaode}/navigation?to=${lon},${lat},${title}&mode=car&coordinate=gaode`,
  };
}

/** Lets a map app lead the way to a place, or a web map where that app is missing. */
export async function turn2MapApp(target: Target) {
  if (!Number(target.lat ?? 0) && !Number(target.lon ?? 0)) return;
  const { app, web } = mapLinks(target, isAndroid ? 'android' : isIOS ? 'ios' : 'other');
  try {
    await Linking.openURL(app && (await Linking.canOpenURL(app)) ? app : web);
  } catch {
    // The user stays where he was.
  }
}
