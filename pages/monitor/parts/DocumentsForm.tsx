import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  CertiExpiredTip,
  getNewPhotoFields,
  licenceCaptions,
  type PhotoCaptions,
  toFormPhotos,
  useCertificatePhotos,
  VehiclePhotoBlock,
  type VehiclePhotoKey,
} from '@/business/certificates';
import { BottomSubmitBar, Loaded, recordFrom, RecordHeading, useServerData, withProgress } from '@/common';

import type { StoredPictures } from '../apiTypes';
import {
  type DocumentKind,
  includesLicence,
  includesPermit,
  permitCaptions,
  validatePhotos,
} from '../vehicleDocuments';

type DocumentsFormProps = {
  carId: string;
  /** The vehicle's plate, shown above the photos. */
  carNo?: string;
  kind: DocumentKind;
  /** Whether the user can update only some of the documents. Expired documents are then highlighted. */
  allowsPartialUpdate?: boolean;
  onDone: () => unknown;
};

const loadPictures = (carId: string) => recordFrom(api.pipecar.getCarPictureByCarNo)({ carId });

/** If there is no `record`, the user has to upload new photos of both documents. */
function FormContent({
  carId,
  carNo,
  kind,
  record,
  allowsPartialUpdate,
  onDone,
}: DocumentsFormProps & { record?: StoredPictures }) {
  // `record` is refetched while the form is open, so the form remembers the photos that it started with.
  const [initialRecord] = useState(record);
  const { photos, selectImg, picker } = useCertificatePhotos<VehiclePhotoKey>({
    initialPhotos: toFormPhotos(initialRecord, 1),
  });

  const shouldHighlight = (state?: number | string) => Boolean(allowsPartialUpdate) && Number(state) === 1;
  const highlightedDocuments = { license: shouldHighlight(record?.license), road: shouldHighlight(record?.road) };
  const hasHighlightedDocument = highlightedDocuments.license || highlightedDocuments.road;

  async function submit() {
    const errorMessage = validatePhotos(allowsPartialUpdate ? 'driving' : kind, photos);
    if (errorMessage) return tip(errorMessage);
    const newPhotoFields = getNewPhotoFields(photos, initialRecord, 1);
    // A document that is sent back unchanged would count as renewed, so a partial update sends only the documents
    // with new photos.
    const shouldSendDocument = (captions: PhotoCaptions) =>
      !allowsPartialUpdate || Object.keys(captions).some((field) => field in newPhotoFields);
    if (allowsPartialUpdate && !Object.keys(newPhotoFields).length) return tip('请重新上传证件图片');
    const currentReply = await withProgress('提交中...', () => loadPictures(carId));
    if (!currentReply.success && (record || currentReply.isLost)) return tip(currentReply.msg);
    // The other documents may have been renewed since the form was opened, so add the new photos to the latest stored
    // record.
    const updatedRecord = { ...record, ...currentReply.data, ...newPhotoFields, carId };
    const updateTasks = [
      includesLicence(kind) &&
        shouldSendDocument(licenceCaptions) &&
        (() => api.pipecar.updateCarLicense(updatedRecord)),
      includesPermit(kind) &&
        shouldSendDocument(permitCaptions) &&
        (() => api.pipecar.updateCarRoadTransPermit(updatedRecord)),
    ].filter((sendRequest) => sendRequest !== false);
    for (const sendRequest of updateTasks) {
      const reply = await withProgress('提交中...', sendRequest);
      if (!reply.success) return tip(reply.msg);
    }
    tip('提交成功');
    onDone();
  }
  const blockProps = {
    vehicleKind: 1,
    photos,
    selectImg,
    addType: allowsPartialUpdate ? 'edit' : 'add',
    variant: 'titled',
  } as const;
  return (
    <View style={styles.page}>
      <RecordHeading title={carNo} style={styles.plate} />
      <ScrollView>
        {hasHighlightedDocument ? <CertiExpiredTip /> : null}
        {includesLicence(kind) ? (
          <VehiclePhotoBlock
            {...blockProps}
            title="行驶证"
            note="(必填)"
            captions={licenceCaptions}
            isOutDate={highlightedDocuments.license}
          />
        ) : null}
        {includesPermit(kind) ? (
          <VehiclePhotoBlock
            {...blockProps}
            title="道路运输证"
            captions={permitCaptions}
            isOutDate={highlightedDocuments.road}
          />
        ) : null}
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      {picker}
    </View>
  );
}

/** A form for new photos of a vehicle's licence, its transport permit, or both. */
export function DocumentsForm(props: DocumentsFormProps) {
  const { carId } = props;
  // Load the photos that the platform has now, because one of the two documents may just have been renewed.
  const result = useServerData(loadPictures, carId);
  const [startsEmpty, setStartsEmpty] = useState(false);
  // Without the stored record, ask for both documents, because sending only one may delete the other. Keep this form
  // open even if the record loads later, because the user may have added photos.
  if (startsEmpty) return <FormContent {...props} kind="both" allowsPartialUpdate={false} />;
  const uploadAgainButton = <BottomSubmitBar title="重新上传" onSubmit={() => setStartsEmpty(true)} />;
  return (
    <Loaded result={result} actionsIfRefused={uploadAgainButton}>
      {(record) => <FormContent {...props} record={record} />}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  plate: { paddingHorizontal: px2dp(30) },
});
