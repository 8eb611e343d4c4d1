/*
 * Collects a new driver's mobile number, cooperation mode and document photos, and adds the driver
 * to the manager's company. The photos, the identity data and the image picker come from
 * `useNewDriver`, while this page holds the two typed or selected fields. Submitting validates
 * first, then sends one record built from both sources, tells the driver list to refresh and
 * leaves the page.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, pushPage, sendDeviceEvent, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { DriverLicenceUpload, FaceInfoUpload, QualificationCertUpload } from '@/business/certificates';
import { BottomSubmitBar, FormInput, FormSelect, Picker, showFailure, withProgress } from '@/common';

import { noticeOf } from './fleet';
import { cooperationModes, toDriverRecord, validateNewDriver } from './newDriver';
import { IdentityCardUpload } from './parts/IdentityCardUpload';
import { showMessage, useNewDriver } from './useNewDriver';

/** The page where a manager adds a driver to the company, with photos of the driver's documents. */
export const CarManagerAddDriver = observer(function CarManagerAddDriver() {
  const { enterpriseInfo } = useStore().userStore;
  const [mobile, setMobile] = useState('');
  const [cooperationMode, setCooperationMode] = useState('');
  const { photos, identity, selectImg, picker, loadRegisteredIdCard } = useNewDriver();

  function selectCooperationMode() {
    // The picker is a shared object rather than a rendered component, so it must be given its data
    // and callback with `init` before `show` opens it.
    Picker.init({
      pickerTitleText: '合作方式',
      pickerData: cooperationModes,
      selectedValue: [cooperationMode],
      pickerConfirmBtnText: '确定',
      pickerCancelBtnText: '取消',
      // The picker reports its selection as an array. There is one column here, so only the first
      // element matters.
      onPickerConfirm: ([selectedMode]) => setCooperationMode(selectedMode),
    });
    Picker.show();
  }
  async function submit() {
    // Validation stops at a message before anything is sent, and the form stays as it is.
    const errorMessage = validateNewDriver(mobile, cooperationMode, photos);
    if (errorMessage) return tip(errorMessage);
    const { enterpriseId } = enterpriseInfo;
    const reply = await withProgress('提交中...', () =>
      api.fleet.insertEntDriver(toDriverRecord({ mobile, cooperationMode, photos, identity, enterpriseId })),
    );
    // A failed reply doesn't prove that nothing was saved. `showFailure` therefore also gets a way
    // to the driver list and a text saying that the driver may already have been added.
    if (!reply.success) {
      return showFailure(reply, () => pushPage('CarManagerDriverManagement'), showMessage, '司机可能已经添加');
    }
    // Sent before the notice is handled, so the event goes out whichever of the two ways below
    // closes the page.
    sendDeviceEvent('refrashEntDriverList');
    const notice = noticeOf(reply);
    // A successful reply can still carry a notice. `goBack` is then handed to the message, and the
    // early return keeps the code below from showing a second message and going back twice.
    if (notice) return showMessage(notice, goBack);
    tip('添加成功');
    goBack();
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.fields}>
          <FormInput
            label="司机手机号"
            labelWidth={styles.label}
            required
            type="tel"
            keyboardType="number-pad"
            maxLength={11}
            iconVisible
            value={mobile}
            onChange={(text) => {
              setMobile(text);
              // Runs on each change of the number, including unfinished ones. The result isn't
              // awaited, so typing isn't held up by the lookup.
              void loadRegisteredIdCard(text);
            }}
          />
          <FormSelect
            label="合作方式"
            labelWidth={styles.label}
            required
            selected={{ value: cooperationMode }}
            onPress={selectCooperationMode}
          />
        </View>
        <IdentityCardUpload
          required
          {...photos}
          selectImg={(side) => selectImg(side === 'front' ? 'identityCardFrontId' : 'identityCardBackId')}
        />
        <DriverLicenceUpload {...photos} isTitled selectImg={selectImg} />
        <QualificationCertUpload {...photos} isTitled selectImg={selectImg} />
        <FaceInfoUpload {...photos} selectImg={selectImg} />
      </ScrollView>
      <BottomSubmitBar title="确认提交" onSubmit={submit} />
      {picker}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  fields: { marginBottom: px2dp(20), paddingHorizontal: px2dp(30), backgroundColor: Colors.fill1 },
  label: { width: px2dp(220) },
});
