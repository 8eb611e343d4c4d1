/*
 * Shows the vehicle's plate number and the applicant's details, and submits the application when
 * the button is pressed. A refusal shows the server's message and leaves the page open, so the
 * user can submit again; a success notifies listeners and goes back.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { LabelRows, QVHeader, Text, WideButton, withProgress } from '@/common';
import { Picture } from '@/images';

/** The page where the user applies for the location service for one vehicle. */
export const CarManagerApplyOpenServer = observer(function CarManagerApplyOpenServer({
  route: { params },
}: ScreenProps<'CarManagerApplyOpenServer'>) {
  // For display only. The request doesn't contain the name or the number, so a change to these
  // rows has no effect on the application.
  const { name, wholeMobile } = useStore().userStore.userBaseInfo;

  async function submit() {
    // Only carId identifies the vehicle to the server, while the user sees carNo. Whoever opens
    // this page must pass both for the same vehicle.
    const reply = await withProgress('提交中...', () => api.pipecar.applyLocationService({ carId: params.carId }));
    if (!reply.success) return tip(reply.msg);
    // Listeners must use this exact spelling. It is a different event from 'rCarlist', which the
    // page for adding a vehicle sends.
    sendDeviceEvent('refrashServerMyCarList');
    tip('申请成功');
    goBack();
  }
  return (
    <View style={styles.page}>
      <QVHeader title="申请开通" style={styles.header} />
      <View style={styles.content}>
        <View style={styles.row}>
          <View style={styles.fill}>
            <Text style={styles.plate}>{params.carNo}</Text>
            <Text style={styles.note}>申请开通管车服务</Text>
          </View>
          <Picture name="iconCarManageBlue" size={px2dp(128)} />
        </View>
        <LabelRows
          rows={[
            ['申请人', name],
            ['申请人手机', wholeMobile],
          ]}
          style={styles.box}
        />
        <WideButton text="确定提交" onClick={submit} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { borderBottomWidth: 0 },
  content: { padding: px2dp(40) },
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  plate: { fontSize: px2dp(48), lineHeight: px2dp(68), fontWeight: 'bold', color: Colors.text6 },
  note: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  box: {
    marginVertical: px2dp(48),
    paddingHorizontal: px2dp(28),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill4,
  },
});
