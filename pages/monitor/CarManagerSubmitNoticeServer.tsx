import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { PictureMessage, QVHeader } from '@/common';

const openVehicleList = () => goTo('CarManagerMyCarServer');

/**
 * Shown after the documents of a vehicle have been submitted. The back buttons of the header and of the phone both open
 * the list of vehicles.
 */
export function CarManagerSubmitNoticeServer() {
  useBackKey(openVehicleList);
  return (
    <View style={styles.page}>
      <QVHeader title="申请认证" onLeftMenuPress={openVehicleList} />
      <PictureMessage
        picture="iconWaitingYellowLight"
        title="您的车辆资料已提交审核"
        lines="工作人员将在3个工作日内给予答复"
        style={styles.message}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  message: { marginTop: px2dp(120) },
});
