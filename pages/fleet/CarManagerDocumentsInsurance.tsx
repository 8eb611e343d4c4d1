import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Loaded, recorded, useServerData } from '@/common';
import { CertiExpiredTip } from '@/common/certificates';

import { type DriverPapers, papersWithMarks, type StoredPapers } from './driverPapers';
import { DownloadImageTile } from './parts/DownloadImageTile';
import { FootKeys } from './parts/FootKeys';
import { PaperSection } from './parts/PaperSection';

const tile = (title: string, fileId?: string, isOutDate?: boolean) => (
  <DownloadImageTile title={title} fileId={fileId} isOutDate={isOutDate} />
);

const load = (driverId: string) => recorded(api.fleet.getDriverPic<StoredPapers | null>({ driverId }));

/** The form sends all photos back, so it begins with those that hold now. */
async function update(driverId: string) {
  const reply = await load(driverId);
  if (!reply.success) return tip(reply.msg);
  goTo('CarManagerDocumentsUpdate', { certiData: papersWithMarks(reply.data, driverId) });
}

function Papers({ papers, driverId }: { papers: DriverPapers; driverId: string }) {
  const { isOutDateDriverLicence, isOutDateQualification, identityStatus } = papers;
  return (
    <>
      <ScrollView>
        {isOutDateDriverLicence || isOutDateQualification ? <CertiExpiredTip /> : null}
        <PaperSection title="驾驶证">
          {tile('驾驶证主页', papers.driverLicencePhotoFrontId, isOutDateDriverLicence)}
          {tile('驾驶证副页', papers.frontPhotoId, isOutDateDriverLicence)}
        </PaperSection>
        <PaperSection title="从业资格证">
          {tile('从业资格证正面', papers.qualificationPhotoFrontId, isOutDateQualification)}
          {tile('从业资格证背面', papers.qualificationPhotoBackId, isOutDateQualification)}
        </PaperSection>
        <PaperSection title="身份证">
          {tile('身份证正面', papers.identityCardPhotoFrontId, identityStatus)}
          {tile('身份证背面', papers.identityCardPhotoBackId, identityStatus)}
        </PaperSection>
      </ScrollView>
      <FootKeys keys={[{ text: '更新资料', onClick: () => update(driverId) }]} />
    </>
  );
}

/** A driver's papers, to be looked at and kept. Unless they have come nobody can replace them. */
export function CarManagerDocumentsInsurance({ route }: ScreenProps<'CarManagerDocumentsInsurance'>) {
  const { driverId } = route.params;
  const answer = useServerData(() => load(driverId), driverId);
  return (
    <View style={styles.page}>
      <Loaded answer={answer}>
        {(stored) => <Papers papers={papersWithMarks(stored, driverId)} driverId={driverId} />}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
