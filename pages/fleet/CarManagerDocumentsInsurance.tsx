import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { CertiExpiredTip } from '@/business/certificates';
import { Loaded, useServerData } from '@/common';

import { type DriverPapers, loadPapers, papersWithMarks } from './driverPapers';
import { DownloadImageTile } from './parts/DownloadImageTile';
import { FootButtons } from './parts/FootButtons';
import { PaperSection } from './parts/PaperSection';

const tile = (title: string, fileId?: string, isOutDate?: boolean) => (
  <DownloadImageTile title={title} fileId={fileId} isOutDate={isOutDate} />
);

function Papers({ papers }: { papers: DriverPapers }) {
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
      <FootButtons
        buttons={[{ text: '更新资料', onClick: () => goTo('CarManagerDocumentsUpdate', { certiData: papers }) }]}
      />
    </>
  );
}

/** Shows a driver's documents, which the user can enlarge and save. They can only be updated after they have loaded. */
export function CarManagerDocumentsInsurance({ route }: ScreenProps<'CarManagerDocumentsInsurance'>) {
  const { driverId } = route.params;
  const answer = useServerData(() => loadPapers(driverId), driverId);
  return (
    <View style={styles.page}>
      <Loaded result={answer}>{(stored) => <Papers papers={papersWithMarks(stored, driverId)} />}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
