/*
 * One form serves two purposes, and the presence of detail in the route parameters decides which.
 * When editing, the number and type are locked, and only the vehicle and the note can change. The
 * form's record is held by useFormRecord, and the two sheets write to it through the same change
 * function as the text fields. Submitting validates the record, reads the stored device again if
 * it's an edit, saves, and then notifies the device list before leaving the page.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goBack, pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { SelectOtherCarModal } from '@/business/vehicles';
import {
  BottomSubmitBar,
  FormInput,
  FormSelect,
  loadCurrentRow,
  OptionSheet,
  QVHeader,
  QVTextArea,
  showFailure,
  Text,
  useFormRecord,
  withProgress,
} from '@/common';

import { type Device, deviceTypes, emptyDevice } from './devices';

const maxNoteLength = 200;

/**
 * Looks the device up again through the list definition that the device list uses, with its number
 * as the search text. The result can be empty, and submit stops in that case.
 */
const loadCurrentDevice = (device: Device) =>
  loadCurrentRow(device, {
    ...lists.fleet.pageArchivesCarEquipment,
    params: { equOrCarNo: device.equNo, status: '', equType: '' },
  });

/** The page for adding a device, or for editing an existing one, for example to assign it to another vehicle. */
export function CarManagerDeviceAddandEdit({ route }: ScreenProps<'CarManagerDeviceAddandEdit'>) {
  const { detail } = route.params;
  // Submit sends what rebase returns for the current device, not the form's record as it stands,
  // because the stored device may have changed while the form was open.
  const [device, setDevice, , rebase] = useFormRecord(() => detail ?? emptyDevice);
  // Merges a few fields over the previous record, so a caller names only what it changes and the
  // other fields survive.
  const change = (fields: Partial<Device>) => setDevice((previous) => ({ ...previous, ...fields }));
  // Holds the sheet that is open, so at most one of the two can be visible.
  const [sheet, setSheet] = useState<'type' | 'vehicle'>();
  const close = () => setSheet(undefined);

  async function submit() {
    // A number made only of spaces is refused here. Spaces around a real number pass and are
    // removed when the request is built, so " A1 " is sent as "A1".
    if (!device.equNo.trim()) return tip('请输入设备Id');
    if (!device.equType?.name) return tip('请选择设备类型');
    const reply = await withProgress('提交中...', async () => {
      // A new device has no stored version to read, so the form's own record takes its place.
      const currentDevice = detail ? await loadCurrentDevice(detail) : device;
      // Returning nothing means that no save was attempted. The check after the progress display
      // recognises this and leaves the page open.
      if (!currentDevice) return;
      const { equNo, ...otherFields } = rebase(currentDevice);
      return api.fleet.insertOrUpdateCarEquipment({ ...otherFields, equNo: equNo.trim() });
    });
    if (!reply) return;
    // A failed edit only needs its message, since the device existed before. A failed addition may
    // still have created the device, so showFailure also gets a way to open the device list, where
    // the user can look before trying again.
    if (!reply.success) {
      const openDeviceList = () => pushPage('CarManagerDeviceList');
      return detail ? tip(reply.msg) : showFailure(reply, openDeviceList, tip, '设备可能已经添加');
    }
    // CarManagerDeviceList listens for this event and starts its list again, so the user returns
    // to current rows.
    sendDeviceEvent('rDevicelist');
    tip('提交成功');
    goBack();
  }
  return (
    <View style={styles.page}>
      <QVHeader title={detail ? '编辑设备' : '新增设备'} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <FormInput
            label="设备ID"
            required
            iconVisible={!detail}
            disabled={Boolean(detail)}
            value={device.equNo}
            onChange={(equNo) => change({ equNo })}
          />
          <FormSelect
            label="设备类型"
            required
            placeholder="请选择类型"
            disabled={Boolean(detail)}
            iconVisible={!detail}
            selected={{ value: device.equType?.name }}
            onPress={() => setSheet('type')}
          />
        </View>
        <View style={styles.card}>
          <FormSelect
            label="绑定车辆"
            placeholder="请选择车辆"
            selected={{ value: device.carNo }}
            onPress={() => setSheet('vehicle')}
          />
          <Text style={styles.label}>备注</Text>
          <QVTextArea
            accessibilityLabel="备注"
            maxLength={maxNoteLength}
            value={device.equNote ?? ''}
            onChangeText={(equNote) => change({ equNote })}
            placeholder="选填，输入备注"
          />
        </View>
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      <OptionSheet
        visible={sheet === 'type'}
        onClose={close}
        title="设备类型"
        options={deviceTypes}
        textOf={({ name }) => name}
        keyOf={({ code }) => code}
        selectedKey={device.equType?.code}
        onSelect={({ code, name }) => change({ equType: { code, name, value: code } })}
      />
      <SelectOtherCarModal
        visible={sheet === 'vehicle'}
        changeVisible={close}
        fromType="enterprise"
        getData={({ id, carNo }) => change({ carId: id, carNo })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingTop: px2dp(20), gap: px2dp(20) },
  card: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(8), backgroundColor: Colors.fill1 },
  label: { marginTop: px2dp(24), fontSize: px2dp(30), lineHeight: px2dp(42), color: '#333' },
});
