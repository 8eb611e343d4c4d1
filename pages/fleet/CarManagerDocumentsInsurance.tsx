/*
 * Loads a driver's stored documents by id, converts them with toDriverDocumentParams and draws
 * them as three groups of image tiles. The converted object has two uses: the tiles read their
 * file ids and expiry flags from it, and the update button passes it whole to the next page. That
 * page therefore starts from exactly what was shown here.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { CertiExpiredTip } from '@/business/certificates';
import { Loaded, useServerData } from '@/common';

import { type DriverDocumentParams, loadDriverDocuments, toDriverDocumentParams } from './driverDocuments';
import { DocumentSection } from './parts/DocumentSection';
import { DownloadImageTile } from './parts/DownloadImageTile';
import { FooterButtons } from './parts/FooterButtons';

/**
 * A plain function that returns an element, not a component. A missing file id is passed on, so a
 * document without a photo still gets its tile.
 */
const renderTile = (title: string, fileId?: string, isOutDate?: boolean) => (
  <DownloadImageTile title={title} fileId={fileId} isOutDate={isOutDate} />
);

/**
 * Kept apart from the page so that it can require complete documents. Loaded calls its child only
 * with data, so no field here needs a check for a pending request.
 */
function DocumentSections({ documents }: { documents: DriverDocumentParams }) {
  // The banner depends on the first two flags only. The identity card's flag marks its own two
  // tiles and doesn't bring up the banner.
  const { isOutDateDriverLicence, isOutDateQualification, identityStatus } = documents;
  return (
    <>
      <ScrollView>
        {isOutDateDriverLicence || isOutDateQualification ? <CertiExpiredTip /> : null}
        <DocumentSection title="驾驶证">
          {renderTile('驾驶证主页', documents.driverLicencePhotoFrontId, isOutDateDriverLicence)}
          {renderTile('驾驶证副页', documents.frontPhotoId, isOutDateDriverLicence)}
        </DocumentSection>
        <DocumentSection title="从业资格证">
          {renderTile('从业资格证正面', documents.qualificationPhotoFrontId, isOutDateQualification)}
          {renderTile('从业资格证背面', documents.qualificationPhotoBackId, isOutDateQualification)}
        </DocumentSection>
        <DocumentSection title="身份证">
          {renderTile('身份证正面', documents.identityCardPhotoFrontId, identityStatus)}
          {renderTile('身份证背面', documents.identityCardPhotoBackId, identityStatus)}
        </DocumentSection>
      </ScrollView>
      <FooterButtons
        buttons={[{ text: '更新资料', onClick: () => goTo('CarManagerDocumentsUpdate', { certiData: documents }) }]}
      />
    </>
  );
}

/** Shows a driver's documents, which the user can enlarge and save. They can only be updated after they have loaded. */
export function CarManagerDocumentsInsurance({ route }: ScreenProps<'CarManagerDocumentsInsurance'>) {
  // The stored documents are combined with this id during conversion, because the update page
  // reads driverId from the converted object.
  const { driverId } = route.params;
  const result = useServerData(loadDriverDocuments, driverId);
  return (
    <View style={styles.page}>
      <Loaded result={result}>
        {(storedDocuments) => <DocumentSections documents={toDriverDocumentParams(storedDocuments, driverId)} />}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
