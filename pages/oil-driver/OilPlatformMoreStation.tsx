import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Loading, locate, PictureMessage, QVEmpty, QVListView, QVSearchBar, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { StationRow } from './parts/StationRow';
import { navigateTo, type Station, stationTypes } from './stations';

const list = {
  url: 'fuel-core-api/api/v1/oilStation/pageOilStation',
  methods: 'POST',
  dataPropsName: 'data.list',
} as const;

type Position = { longitude?: number; latitude?: number };

/** The stations that take a card, the nearest first. */
export function OilPlatformMoreStation({ route }: ScreenProps<'OilPlatformMoreStation'>) {
  const [position, setPosition] = useState<Position | null>();
  const [stationName, setStationName] = useState('');
  const search = useRef(_.debounce((text: string) => setStationName(text.trim()), 600)).current;

  async function find() {
    setPosition(undefined);
    const found = await locate('latitude');
    setPosition(found ? { longitude: found.longitude, latitude: found.latitude } : null);
  }
  useEffect(() => void find(), []);

  if (position === undefined) return <Loading text="定位中..." />;
  if (position === null)
    return (
      <PictureMessage
        picture="empty02"
        lines="获取地理位置信息失败"
        button={{ text: '重新定位', onClick: find }}
        style={styles.empty}
      />
    );
  const row = (station: Station) => (
    <View style={styles.row}>
      <StationRow
        station={station}
        action={
          <Touchable accessibilityRole="button" onPress={() => navigateTo(station)} style={styles.button}>
            <Picture name="iconNavigationBlue" />
            <Text style={styles.buttonText}>导航</Text>
          </Touchable>
        }
      />
    </View>
  );
  return (
    <View style={styles.page}>
      <QVSearchBar placeholder="请输入名称查找油站" onChange={search} />
      <QVListView
        {...list}
        params={{ stationName, ...position, stationTypeList: stationTypes[route.params.current] }}
        renderRow={row}
        renderEmpty={() => <QVEmpty emptyImg="empty01" desc="暂未查找到油站~" boxStyle={styles.empty} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  empty: { marginTop: px2dp(180) },
  row: { margin: px2dp(24), marginBottom: 0, padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: '#FFF' },
  button: { alignItems: 'center', paddingLeft: px2dp(20) },
  buttonText: { marginTop: px2dp(4), fontSize: px2dp(24), color: Colors.primary4 },
});
