/*
 * Shows the start, destination and cargo of each waybill in a group, in a sheet that is only for
 * reading. It holds no state: the sheet and the button at its end both call the parent's
 * `changeVisible`, and the parent then has to set `visible` to false.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { GroupedWaybill } from '@/business/waybill/apiTypes';
import { Button, LabelRows, QVFilter, Text } from '@/common';

type WaybillGroupModalProps = {
  title: string;
  /**
   * The order matters, because a waybill's caption comes from its position: the first entry, at
   * index 0, is headed "运单1". An empty list leaves just the button.
   */
  waybillList: GroupedWaybill[];
  visible: boolean;
  changeVisible: () => void;
};

/** A sheet with the waybills whose fuel consumption was measured together. */
export const WaybillGroupModal = ({ title, waybillList, visible, changeVisible }: WaybillGroupModalProps) => (
  <QVFilter title={title} isBtn={false} visible={visible} changeVisible={changeVisible}>
    <View style={styles.content}>
      {waybillList.map(({ startAddress, endAddress, goodsName }, index) => (
        <View key={index} style={styles.waybill}>
          <Text style={styles.heading}>{`运单${index + 1}`}</Text>
          <LabelRows
            rows={[
              ['起点', startAddress],
              ['终点', endAddress],
              ['货物', goodsName],
            ]}
          />
        </View>
      ))}
      <Button.LongButton text="知道了" onClick={changeVisible} boxStyle={styles.button} btnStyle={styles.roundButton} />
    </View>
  </QVFilter>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: px2dp(32) },
  waybill: { paddingTop: px2dp(24) },
  heading: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  button: { alignSelf: 'center', marginTop: px2dp(32) },
  roundButton: { borderRadius: 23 },
});
