/*
 * This form collects the data for an insurance application and submits it. The vehicle record
 * fills the initial state, after which the user's input, the uploaded photos and the VIN read from
 * the licence change it. Each render combines that state into one draft, which decides whether the
 * button is enabled, is validated on submission and is turned into the request. Values that the
 * record already supplies in a valid form are shown read-only.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, pushPage, runCancellable, tip, withPageLock } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type ExamplePictureName, useCertificatePhotos } from '@/business/certificates';
import { DocumentCard, InputCell, SelectCell } from '@/business/insurance';
import { BottomSubmitBar, SectionCard, showFailure, showOptionPicker, useFormRecord } from '@/common';

import {
  type ApplicationDraft,
  createApplicationBody,
  type DictionaryEntry,
  documentFileIdsOf,
  type DocumentKey,
  isApplicationComplete,
  isCompany,
  isMobileNumber,
  isPerson,
  type PlateStatus,
  validateApplication,
  type VehicleData,
} from '../application';

/**
 * Typed as a full `Record`, so a new `DocumentKey` doesn't compile until it has a title and an
 * example picture.
 */
const photoFields: Record<DocumentKey, { title: string; example: ExamplePictureName }> = {
  vehicleFrontFile: { title: '上传行驶证正本', example: 'documentVehicleLicence' },
  vehicleOtherFile: { title: '上传行驶证副本', example: 'documentVehicleSecond' },
  carCertificateFile: { title: '合格证', example: 'documentConformity' },
  vehicleInvoiceFileId: { title: '购车发票', example: 'documentInvoice' },
  idPortrait: { title: '上传人像图', example: 'idcard1' },
  idEmblem: { title: '上传国徽面', example: 'idcard2' },
  businessLicence: { title: '营业执照', example: 'documentBusinessLicence' },
};
/**
 * Decides the upload folder. The prefix matches `idPortrait` and `idEmblem`, and would also match
 * any later key that starts with `id`.
 */
const isVehicleLicenceOrIdCard = (key: DocumentKey) =>
  key === 'vehicleFrontFile' || key === 'vehicleOtherFile' || key.startsWith('id');

type ApplicationFormProps = {
  /**
   * A status and not a flag: 2 means a new vehicle without a plate, so testing it for truthiness
   * would be wrong.
   */
  haveCarNo: PlateStatus;
  carTypeSelect: DictionaryEntry;
  carNo?: string;
  /**
   * Used only for a new vehicle. For one with a plate, the VIN comes from the vehicle record.
   */
  vehicleNo?: string;
  /**
   * May change while the form is open, when the page loads the vehicle again.
   */
  vehicle: VehicleData;
  ownerTypes: readonly DictionaryEntry[];
};

/** The form for the data that the insurer needs, prefilled with what the platform already knows. */
export function ApplicationForm({
  haveCarNo: plateStatus,
  carTypeSelect,
  carNo,
  vehicle: latestVehicle,
  ownerTypes,
  ...params
}: ApplicationFormProps) {
  // The form keeps the record that it started with. Only the company is updated: the user can't enter it, and it may
  // arrive late.
  const [vehicle, setVehicle] = useState(latestVehicle);
  const { enterpriseId, enterpriseName } = latestVehicle;
  // Setting state during rendering makes React render again at once. The ids are equal by then, so
  // it doesn't loop. A later record without a company fails the first condition and leaves the
  // known one in place.
  if (enterpriseId && enterpriseId !== vehicle.enterpriseId) setVehicle({ ...vehicle, enterpriseId, enterpriseName });
  const [vehicleNo, setVehicleNo, getLatestVehicleNo] = useFormRecord(
    () => (plateStatus === 1 ? vehicle.vehicleNo : params.vehicleNo) ?? '',
  );
  // Only valid values are read-only, because the user must be able to correct the others.
  const knownOwnerType = ownerTypes.find(
    (type) => String(type.code) === String(vehicle.ownerType) && (isPerson(type) || isCompany(type)),
  );
  // These three states take their initial value once. `knownOwnerType` depends on the kept record
  // and not on this state, so choosing a type doesn't lock the cell and the user can still change
  // it.
  const [ownerType, setOwnerType] = useState(knownOwnerType);
  const [ownerUserName, setOwnerUserName] = useState(vehicle.ownerUserName ?? '');
  const [ownerUserPhone, setOwnerUserPhone] = useState(vehicle.ownerUserPhone ?? '');

  const { photos, selectImg, picker } = useCertificatePhotos<DocumentKey>({
    uploadPath: (key) => `upload?dirName=${isVehicleLicenceOrIdCard(key) ? 'vehicleLicense' : 'insurance'}`,
    photoSourceOf: (key) => ({
      cameraType: key === 'vehicleFrontFile' ? 'xsz' : 'default',
      exempleImg: photoFields[key].example,
    }),
    // Only the main page of the licence is read. For the other documents the result is
    // `undefined`, so no recognition takes place.
    recognise: (key, ...args) =>
      key === 'vehicleFrontFile' ? withPageLock(() => runCancellable(() => readLicence(...args))) : undefined,
    recognitionErrorOf: () => '请重新上传行驶证正面',
    showsUploadRefusalReason: true,
    initialPhotos: documentFileIdsOf(vehicle),
  });
  async function readLicence(fileId: string, isPhotoCurrent: () => boolean) {
    // Must be read before the request, since it is what the field is compared with afterwards. The
    // `vehicleNo` of this render would not show what is typed during the wait.
    const vehicleNoBeforeReading = getLatestVehicleNo();
    const reply = await api.supply.ocrCar({ fileId, type: 1 });
    // A refused or empty reply gives no VIN, and the field stays as it is.
    const { vin } = (reply.success && reply.data) || {};
    // Text that the user has typed in the meantime takes precedence over the text that was read.
    const wasEdited = getLatestVehicleNo() !== vehicleNoBeforeReading;
    // If the field was empty and the user typed `LZZ518806` during the reading, that text stays.
    // If the user cleared the field instead, `previous` is empty and the VIN that was read is
    // used. A result for a photo that is no longer current is ignored.
    if (vin && isPhotoCurrent()) setVehicleNo((previous) => (wasEdited && previous) || vin);
    // The hook gets the whole reply, including a refusal, for which `recognitionErrorOf` supplies
    // the message.
    return reply;
  }

  const draft: ApplicationDraft = {
    plateStatus,
    carNo,
    carType: carTypeSelect,
    vehicleNo,
    ownerType,
    ownerUserName,
    ownerUserPhone,
    documentFileIds: photos,
  };
  async function submit() {
    // Missing values are not reported here, because the button is disabled until
    // `isApplicationComplete` accepts the draft. This catches values that are present but invalid,
    // such as a masked phone number.
    const error = validateApplication(draft);
    if (error) return tip(error);
    // `vehicle` supplies what the form has no input for: the company, engine number, use and the
    // owner's certificate number.
    const reply = await api.insurance.applyInsurance(createApplicationBody(draft, vehicle));
    if (!reply.success)
      return showFailure(
        reply,
        () => pushPage('InsuranceApplyListMy', { routerFrom: 'InsuranceApplyForm' }),
        tip,
        '申请可能已经提交',
      );
    closeAndGoTo('InsuranceFeedBack', { headerTitle: '在线申请', title: '提交成功', desc: '请等待审核', status: true });
  }
  // Changing the type keeps the photos of the previous one in `photos`. `createApplicationBody`
  // leaves them out of the request.
  const selectOwnerType = () => showOptionPicker('选择车主类型', ownerTypes, ownerType?.name, setOwnerType);

  const renderDocuments = (title: string, ...keys: DocumentKey[]) => (
    <DocumentCard
      title={title}
      photoFields={keys.map((key) => ({ key, ...photoFields[key] }))}
      photos={photos}
      selectImg={selectImg}
    />
  );
  // Looks at the record and not at `photos`. Otherwise the licence card would vanish as soon as
  // the user had uploaded both pages, with no way to replace them. If the record has only one
  // page, the card is shown with both.
  const isLicenceKnown = Boolean(vehicle.vehicleFrontFile && vehicle.vehicleOtherFile);
  // A known name or phone number is read-only only if the owner type is known as well, since a
  // type chosen by the user may not fit the record's owner. A company is not asked for a phone
  // number, and the owner's documents appear only once a type is set.
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <SectionCard>
          {plateStatus === 1 ? (
            <>
              <SelectCell label="车牌号" value={carNo} />
              <InputCell label="车架号" value={vehicleNo} onChangeText={(text) => setVehicleNo(() => text)} />
            </>
          ) : (
            <SelectCell label="车架号" value={vehicleNo} />
          )}
          <SelectCell label="车辆类型" value={carTypeSelect.name} />
          <SelectCell label="所属物流公司" value={vehicle.enterpriseName} bottomLine={false} />
        </SectionCard>
        {plateStatus === 1 && !isLicenceKnown
          ? renderDocuments('车辆行驶证', 'vehicleFrontFile', 'vehicleOtherFile')
          : null}
        {plateStatus === 2 ? renderDocuments('车辆合格证', 'carCertificateFile', 'vehicleInvoiceFileId') : null}
        <SectionCard title="车主信息">
          <SelectCell
            label="车主类型"
            value={ownerType?.name}
            onSelect={knownOwnerType ? undefined : selectOwnerType}
          />
          {knownOwnerType && vehicle.ownerUserName?.trim() ? (
            <SelectCell label="车主名称" value={ownerUserName} />
          ) : (
            <InputCell
              label="车主名称"
              placeholder="请填写车主名称"
              value={ownerUserName}
              onChangeText={setOwnerUserName}
              maxLength={20}
            />
          )}
          {isPerson(ownerType) && knownOwnerType && isMobileNumber(vehicle.ownerUserPhone) ? (
            <SelectCell label="手机号" value={ownerUserPhone} bottomLine={false} />
          ) : isPerson(ownerType) ? (
            <InputCell
              label="手机号"
              placeholder="请填写车主手机号"
              value={ownerUserPhone}
              onChangeText={setOwnerUserPhone}
              keyboardType="phone-pad"
              maxLength={11}
              bottomLine={false}
            />
          ) : null}
        </SectionCard>
        {isPerson(ownerType) ? renderDocuments('身份证', 'idPortrait', 'idEmblem') : null}
        {isCompany(ownerType) ? renderDocuments('营业执照', 'businessLicence') : null}
      </ScrollView>
      <BottomSubmitBar title="提交" disabled={!isApplicationComplete(draft)} onSubmit={submit} />
      {picker}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24) },
});
