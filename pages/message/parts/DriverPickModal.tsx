import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Check, QVFilter, Text, Touchable } from '@/common';

import type { Driver } from './exceptions';
import { mostDrivers } from './handling';

type DriverPickModalProps = {
  title: string;
  visible: boolean;
  list: (Driver & { check: boolean })[];
  getData: (driver: Driver) => void;
  changeVisible: () => void;
};

/** Who drives: one, or two who take turns. */
export const DriverPickModal = ({ title, visible, list, getData, changeVisible }: DriverPickModalProps) => (
  <QVFilter
    title={title}
    isBtn={false}
    visible={visible}
    changeVisible={changeVisible}
    renderRight={() => (
      <Touchable accessibilityRole="button" onPress={changeVisible} style={styles.done}>
        <Text style={styles.doneText}>确定</Text>
      </Touchable>
    )}
  >
    <Text style={styles.note}>{`注：最多选择${mostDrivers}个司机`}</Text>
    <View style={styles.list}>
      {list.map((driver) => (
        <Touchable key={driver.id} accessibilityRole="button" onPress={() => getData(driver)} style={styles.driver}>
          <Text style={styles.name}>{driver.mobile ? `${driver.name}(${driver.mobile})` : driver.name}</Text>
          <Check checked={driver.check} onCheck={() => getData(driver)} />
        </Touchable>
      ))}
    </View>
  </QVFilter>
);

const styles = StyleSheet.create({
  done: { height: px2dp(90), justifyContent: 'center', paddingHorizontal: px2dp(28) },
  doneText: { fontSize: px2dp(30), color: Colors.primary4 },
  note: { paddingHorizontal: px2dp(32), paddingTop: px2dp(20), fontSize: px2dp(26), color: Colors.text3 },
  list: { minHeight: px2dp(400), paddingHorizontal: px2dp(32) },
  driver: {
    height: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { fontSize: px2dp(30), color: Colors.text5 },
});
