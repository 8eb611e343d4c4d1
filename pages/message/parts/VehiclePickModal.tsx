import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVFilter, QVSearchBar, Text, Touchable } from '@/common';

import type { Vehicle } from './handling';

type VehiclePickModalProps = {
  title: string;
  visible: boolean;
  list: Vehicle[];
  /** The text by which plates are searched. */
  changeCarNo: (text: string) => unknown;
  getData: (vehicle: Vehicle) => void;
  changeVisible: () => void;
};

/** One of the enterprise's vehicles. */
export function VehiclePickModal({ title, visible, list, changeCarNo, getData, changeVisible }: VehiclePickModalProps) {
  const [text, setText] = useState('');
  function search(typed: string) {
    setText(typed);
    changeCarNo(typed);
  }
  return (
    <QVFilter title={title} isBtn={false} visible={visible} changeVisible={changeVisible}>
      <QVSearchBar placeholder="输入车牌号" value={text} onChange={search} />
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
        {list.map((vehicle) => (
          <Touchable
            key={vehicle.carId}
            accessibilityRole="button"
            onPress={() => getData(vehicle)}
            style={styles.vehicle}
          >
            <Text style={styles.plate}>{vehicle.carNo}</Text>
          </Touchable>
        ))}
        {list.length === 0 ? <Text style={styles.none}>暂未搜索到相关信息</Text> : null}
      </ScrollView>
    </QVFilter>
  );
}

const styles = StyleSheet.create({
  list: { height: px2dp(500) },
  vehicle: {
    height: px2dp(96),
    justifyContent: 'center',
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  plate: { fontSize: px2dp(30), color: Colors.text5 },
  none: { marginTop: px2dp(120), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
});
