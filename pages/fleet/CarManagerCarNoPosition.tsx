/*
 * Draws a fixed notice above a list of plates that the previous page hands over in the route
 * parameters. The rows come from dataSource, so the page has no filter, event or request of its
 * own and shows the vehicles as they were when it was opened. A vehicle without a plate still gets
 * a row, with "--" in place of the number.
 */
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVListView, Text } from '@/common';
import { Picture } from '@/images';

import { cardStyles } from './parts/cardStyles';

/** Lists vehicles whose position is unknown. */
export const CarManagerCarNoPosition = ({ route }: ScreenProps<'CarManagerCarNoPosition'>) => (
  <View style={styles.page}>
    <Text style={styles.notice}>以下车辆获取不到定位数据，造成因素可能是车辆设备出现问题，请联系设备厂家处理</Text>
    <QVListView
      dataSource={route.params.carListNoAddress}
      keyProps="carNo"
      renderRow={({ carNo }) => (
        <View style={[cardStyles.box, styles.row]}>
          <Text style={cardStyles.title}>{carNo || '--'}</Text>
          <View style={styles.tag}>
            <Picture name="iconWarningRed" size={px2dp(28)} />
            <Text style={styles.tagText}>无定位</Text>
          </View>
        </View>
      )}
      noMoreText=""
    />
  </View>
);

/**
 * In the row's style array, row follows cardStyles.box, so its values win where both set the same
 * property.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  notice: {
    paddingHorizontal: px2dp(30),
    paddingVertical: px2dp(18),
    backgroundColor: Colors.danger1,
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.danger4,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(16),
    paddingVertical: px2dp(4),
    borderWidth: 1,
    borderColor: Colors.danger4,
    borderRadius: px2dp(8),
  },
  tagText: { fontSize: px2dp(24), color: Colors.danger4 },
});
