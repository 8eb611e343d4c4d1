import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { locate, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { CardKind } from '../records';
import { distanceText, type Station, stationTypes } from '../stations';

type LineProps = { icon: PictureName; title: string; text?: string; onClick: () => unknown };

const Line = ({ icon, title, text, onClick }: LineProps) => (
  <Touchable accessibilityRole="button" onPress={onClick} style={styles.line}>
    <Picture name={icon} size={px2dp(44)} />
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      {text ? (
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      ) : null}
    </View>
    <Picture name="iconRightWhite" />
  </Touchable>
);

/** Below the pay code: where to refuel with it, and what was paid with it. */
export function LatelyStationBar({ kind, onRecords }: { kind: CardKind; onRecords: () => unknown }) {
  const [station, setStation] = useState<Station>();
  useEffect(() => {
    void (async () => {
      const position = await locate('latitude');
      if (!position) return;
      const { longitude, latitude } = position;
      const reply = await api.rebate.queryLatelyOilStation<Station | null>({
        longitude,
        latitude,
        stationTypeList: stationTypes[kind],
      });
      if (reply.success) setStation(reply.data ?? undefined);
    })();
  }, [kind]);

  const near = station?.stationName && `最近油站：${station.stationName} | ${distanceText(station.distince)}`;
  return (
    <View style={styles.panel}>
      <Line
        icon="iconNavigationWhite"
        title="油站导航"
        text={near}
        onClick={() => goTo('OilPlatformStationNavigation', { latelyOilStation: station, current: kind })}
      />
      <View style={styles.rule} />
      <Line icon="iconRecordWhite" title="交易记录" onClick={onRecords} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: px2dp(28), borderRadius: px2dp(20), backgroundColor: 'rgba(255,255,255,0.18)' },
  line: { minHeight: px2dp(112), flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginHorizontal: px2dp(20) },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: '500', color: '#FFF' },
  text: { fontSize: px2dp(24), lineHeight: px2dp(34), color: 'rgba(255,255,255,0.85)' },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: 'rgba(255,255,255,0.3)' },
});
