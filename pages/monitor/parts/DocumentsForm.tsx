import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import {
  CertiExpiredTip,
  changedPictures,
  licenceCaptions,
  type PhotoCaptions,
  toVehiclePhotos,
  useCertificatePhotos,
  VehiclePhotoBlock,
  type VehiclePhotoKey,
} from '@/business/certificates';
import { BottomSubmitBar, Loaded, toRecordReply, useServerData, withProgress } from '@/common';

import { hasLicence, hasPermit, missingPage, type PaperKind, permitCaptions, type Pictures } from '../papers';

type PapersFormProps = {
  carId: string;
  kind: PaperKind;
  /** Whether the user can replace individual photos. Expired documents are then highlighted. */
  isRenewal?: boolean;
  onDone: () => unknown;
};

const load = (carId: string) => toRecordReply(api.pipecar.getCarPictureByCarNo<Pictures | null>({ carId }));

/** If there is no `record`, the user has to upload new photos of both documents. */
function Form({ carId, kind, record, isRenewal, onDone }: PapersFormProps & { record?: Pictures }) {
  // `record` is refetched while the form is open, so the form remembers the photos that it started with.
  const [first] = useState(record);
  const { photos, selectImg, picker } = useCertificatePhotos<VehiclePhotoKey>({
    initialPhotos: toVehiclePhotos(first, 1),
  });

  const isExpiredNow = (state?: number | string) => Boolean(isRenewal) && Number(state) === 1;
  const isOld = { license: isExpiredNow(record?.license), road: isExpiredNow(record?.road) };
  const isExpired = isOld.license || isOld.road;

  async function submit() {
    const missing = missingPage(isRenewal ? 'driving' : kind, photos);
    if (missing) return tip(missing);
    const renewed = changedPictures(photos, first, 1);
    // A document that is sent back unchanged would count as renewed, so a renewal sends only the documents with new
    // photos.
    const isDue = (pages: PhotoCaptions) => !isRenewal || Object.keys(pages).some((page) => page in renewed);
    if (isRenewal && !Object.keys(renewed).length) return tip('请重新上传证件图片');
    const now = await withProgress('提交中...', () => load(carId));
    if (!now.success && (record || !now.code)) return tip(now.msg);
    // The other documents may have been renewed since the form was opened, so add the new photos to the latest stored
    // record.
    const sent = { ...record, ...now.data, ...renewed, carId };
    const steps = [
      hasLicence(kind) && isDue(licenceCaptions) && (() => api.pipecar.updateCarLicense(sent)),
      hasPermit(kind) && isDue(permitCaptions) && (() => api.pipecar.updateCarRoadTransPermit(sent)),
    ].filter((step) => step !== false);
    for (const step of steps) {
      const reply = await withProgress('提交中...', step);
      if (!reply.success) return tip(reply.msg);
    }
    tip('提交成功');
    onDone();
  }
  const block = { vehicle: 1, photos, selectImg, addType: isRenewal ? 'edit' : 'add', variant: 'titled' } as const;
  return (
    <View style={styles.page}>
      <ScrollView>
        {isExpired ? <CertiExpiredTip /> : null}
        {hasLicence(kind) ? (
          <VehiclePhotoBlock
            {...block}
            title="行驶证"
            note="(必填)"
            captions={licenceCaptions}
            isOutDate={isOld.license}
          />
        ) : null}
        {hasPermit(kind) ? (
          <VehiclePhotoBlock {...block} title="道路运输证" captions={permitCaptions} isOutDate={isOld.road} />
        ) : null}
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      {picker}
    </View>
  );
}

/** A form for new photos of a vehicle's licence, its transport permit, or both. */
export function PapersForm(form: PapersFormProps) {
  const { carId } = form;
  // Load the photos that the platform has now, because one of the two documents may just have been renewed.
  const stored = useServerData(() => load(carId), carId);
  const [isEmpty, setIsEmpty] = useState(false);
  // Without the stored record, ask for both documents, because sending only one may delete the other. Keep this form
  // open even if the record loads later, because the user may have added photos.
  if (isEmpty) return <Form {...form} kind="both" isRenewal={false} />;
  const beginEmpty = <BottomSubmitBar title="重新上传" onSubmit={() => setIsEmpty(true)} />;
  return (
    <Loaded result={stored} actionsIfRefused={beginEmpty}>
      {(record) => <Form {...form} record={record} />}
    </Loaded>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
