/*
 * Collects the photos of a vehicle licence and sends what they contain as one request. The photo
 * hook holds the photos and supplies the picker; submit checks them, converts them to request
 * fields, and then either reports the failure or announces the change and leaves the page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, pushPage, sendDeviceEvent, showMessageBox, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import {
  licenceCaptions,
  recogniseDocument,
  useCertificatePhotos,
  VehiclePhotoBlock,
  type VehiclePhotoKey,
} from '@/business/certificates';
import { BottomSubmitBar, showFailure, withProgress } from '@/common';

import { toLicenceFields, validatePhotos } from './vehicleDocuments';

/**
 * Runs at once after a success without a notice. Otherwise it waits for the notice's OK button, so
 * that the page doesn't close while the user is still reading.
 */
function finish() {
  tip('提交成功');
  goBack();
}

/** The page for adding a vehicle to the location service, with photos of its vehicle licence. */
export function CarManagerAddCarServer() {
  const { photos, selectImg, picker } = useCertificatePhotos<VehiclePhotoKey>({
    recognise: recogniseDocument,
    waitsForRecognition: true,
  });

  async function submit() {
    // A message from this check ends the submission before a request is made.
    const errorMessage = validatePhotos('driving', photos);
    if (errorMessage) return tip(errorMessage);
    const reply = await withProgress('提交中...', () => api.pipecar.addEnterpriseCar(toLicenceFields(photos)));
    const dialogOptions = { title: '提示', okText: '确定', isClickBg: false };
    if (!reply.success) {
      const showMessage = (text: string) => showMessageBox({ ...dialogOptions, text });
      return showFailure(reply, () => pushPage('CarManagerMyCarServer'), showMessage, '车辆可能已经添加');
    }
    // Sent before the notice is shown, so that listeners learn of the new vehicle without waiting
    // for the user to confirm. A failed request has already returned above and sends no event.
    sendDeviceEvent('rCarlist');
    if (reply.data?.notice) return showMessageBox({ ...dialogOptions, text: reply.data.notice, okFn: finish });
    finish();
  }
  return (
    <View style={styles.page}>
      <ScrollView>
        <VehiclePhotoBlock
          title="行驶证"
          note="(必填)"
          captions={licenceCaptions}
          vehicleKind={1}
          photos={photos}
          selectImg={selectImg}
          addType="add"
          variant="titled"
        />
      </ScrollView>
      <BottomSubmitBar title="确定添加" onSubmit={submit} />
      {picker}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
