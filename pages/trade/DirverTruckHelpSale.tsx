/*
 * Collects the details and three photos of a used truck and sends them as a sale offer. The typed
 * fields live in local state, while the photo hook holds the pictures and supplies the picker
 * rendered at the end of the page. On submit, both are merged and checked; a problem stops the
 * process with a tip, otherwise the request goes to the server. After success, either choice in
 * the dialog clears the form by remounting the page, so state must stay inside the page for the
 * reset to work.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, pushPage, remountPages, showMessageBox, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CertiImageItem, useCertificatePhotos } from '@/business/certificates';
import { BackImageOn, BottomSubmitBar, showFailure, Text, Touchable, useHeaderInsetStyle } from '@/common';
import { Picture } from '@/images';

import { SaleProcess } from './parts/SaleProcess';
import { TruckFields, type TruckForm } from './parts/TruckFields';
import { emptyBrandLevels, type SalePhotoKey, toSaleRequestOrError } from './saleForm';
import { sellerType } from './usedTrucks';

/**
 * Each entry holds the photo's key in the form, its title and the name of its example picture. The
 * order here is the order on screen. The const assertion keeps the literal strings, which lets the
 * keys and picture names be type-checked where they are used.
 */
const photoFields = [
  ['headPicture', '车头照', 'exampleTruckHead'],
  ['bodyPicture', '车身照', 'exampleTruckBody'],
  ['mileagePicture', '里程照', 'exampleMileage'],
] as const;
/**
 * Looks up the third element of the matching entry, so 'bodyPicture' gives 'exampleTruckBody'. The
 * non-null assertion relies on photoFields having an entry for each SalePhotoKey; a key added to
 * the type but not to the table would throw here.
 */
const examplePictureOf = (key: SalePhotoKey) => photoFields.find(([name]) => name === key)![2];
const uploadErrorText = '上传失败，请重试';

const resetForm = () => remountPages('DirverTruckHelpSale');
const openOwnTrucks = () => goTo('DirverTruckSaleList', { fromType: sellerType });

/**
 * The page where a driver offers a truck for sale. Companies that buy trucks can then value the truck and call the
 * driver.
 */
export function DirverTruckHelpSale() {
  const { marginTop } = useHeaderInsetStyle();
  // The truck type is absent until the driver picks one. TruckFields reports partial changes,
  // which are merged into the previous state, so a change to the mileage keeps the chosen brand.
  const [truck, setTruck] = useState<TruckForm>({ brand: emptyBrandLevels, licensingTime: '', mileage: '' });
  // Photos are kept apart from the truck fields and join them at submit time. A refused upload and
  // a missing reply show the same text.
  const { photos, selectImg, picker } = useCertificatePhotos<SalePhotoKey>({
    photoSourceOf: (key) => ({ cameraType: 'truck', exempleImg: examplePictureOf(key) }),
    uploadErrorMessages: { refused: uploadErrorText, noReply: uploadErrorText },
  });
  async function submit() {
    // The result is either a string that explains what is wrong or the finished request. Testing
    // for a string therefore separates the two, and nothing is sent while the input has a problem.
    const result = toSaleRequestOrError({ ...truck, carType: truck.type?.code, photos });
    if (typeof result === 'string') return tip(result);
    const reply = await api.consignment.putConsignment(result);
    // A failed reply does not prove that nothing was stored, so the message says the offer may
    // already exist and the callback leads to the seller's own list, where the driver can look.
    // The form is not reset on this path, so the entries remain.
    if (!reply.success)
      return showFailure(
        reply,
        () => pushPage('DirverTruckSaleList', { fromType: sellerType }),
        tip,
        '卖车信息可能已经提交',
      );
    // Both buttons reset the form, so the details just sent do not stay ready for a second
    // submission.
    showMessageBox({
      title: '提交成功',
      text: '您已提交成功，请耐心等待收车公司联系您',
      isClickBg: false,
      okText: '查看我卖的车',
      // Resets first and then navigates, so the filled form is not left behind the list.
      okFn() {
        resetForm();
        openOwnTrucks();
      },
      cancelText: '继续提交',
      cancelFn: resetForm,
    });
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" style={[styles.scroll, { marginTop }]}>
        <Picture name="truckSaleBg" width="100%" height={px2dp(654)} />
        <View style={styles.content}>
          <View style={styles.header}>
            <Text style={styles.heading}>在线估价，放心卖车</Text>
            <Touchable accessibilityRole="button" hitSlop={12} onPress={openOwnTrucks} style={styles.ownTrucks}>
              <Text style={styles.ownTrucksText}>我卖的车</Text>
              <Picture name="iconRightWhite" size={px2dp(24)} />
            </Touchable>
          </View>
          <SaleProcess />
          <View style={styles.card}>
            <Text style={styles.title}>车辆信息</Text>
            <TruckFields truck={truck} change={(fields) => setTruck((previous) => ({ ...previous, ...fields }))} />
          </View>
          <View style={styles.card}>
            <Text style={styles.title}>
              <Text style={styles.star}>*</Text>车辆照片
            </Text>
            <View style={styles.photos}>
              {photoFields.map(([key, title, exempleImg]) => (
                <CertiImageItem
                  key={key}
                  title={title}
                  isTitled
                  type={photos[key]}
                  addType="edit"
                  exempleImg={exempleImg}
                  selectImg={() => selectImg(key)}
                  style={styles.photo}
                />
              ))}
            </View>
          </View>
        </View>
      </ScrollView>
      <BackImageOn icon="white" style={styles.backButton} />
      <BottomSubmitBar title="提交估价" onSubmit={submit} />
      {picker}
    </View>
  );
}

/**
 * The content has a negative top margin of 300 against a background picture 654 high, so it starts
 * 354 below the picture's top edge and overlaps the rest. Changing one of these numbers moves the
 * heading relative to the picture.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  scroll: { flex: 1 },
  backButton: { position: 'absolute', top: 0, left: 0 },
  content: { gap: px2dp(24), marginTop: -px2dp(300), paddingHorizontal: px2dp(24), paddingBottom: px2dp(40) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text1 },
  ownTrucks: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  ownTrucksText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text1 },
  card: {
    paddingVertical: px2dp(28),
    paddingHorizontal: px2dp(32),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  title: {
    marginBottom: px2dp(12),
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  star: { color: Colors.danger4 },
  photos: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: px2dp(24),
    marginTop: px2dp(12),
  },
  photo: { width: px2dp(202), height: px2dp(150) },
});
