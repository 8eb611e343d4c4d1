/*
 * Loads one application by its id and lays out five photo tiles in three sections, with a reject
 * and an approve button below. Neither button sends a decision: each opens another page and hands
 * over the id, and the request is made there. Tapping a tile calls `openPhoto`, and `viewer` has
 * to be part of the page for the photo to appear.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { FileImageTile } from '@/business/certificates';
import { Loaded, recordFrom, useServerData } from '@/common';

import { DocumentSection } from './parts/DocumentSection';
import { FooterButtons } from './parts/FooterButtons';
import { usePhotoViewer } from './parts/usePhotoViewer';

/** Shows the documents of a driver who has applied to join the company. */
export function CarManagerDriverReviewDetail({ route }: ScreenProps<'CarManagerDriverReviewDetail'>) {
  const { id } = route.params;
  const result = useServerData(recordFrom(api.fleet.detailsDriverAuditing), { id });
  const { openPhoto, viewer } = usePhotoViewer();
  // A group that is null or has no photo gives an undefined `fileId`. The tile is still drawn with
  // its title, so the manager can see which document is absent.
  const renderTile = (title: string, fileId?: string) => (
    <FileImageTile title={title} fileId={fileId} onClick={openPhoto} />
  );
  // The refusal page uses `routeFrom` twice: to choose between the driver and the vehicle service,
  // and as the page to open afterwards.
  const openRejectionPage = () => goTo('CarManagerDriverReviewRefuse', { routeFrom: 'CarManagerDriverReviewList', id });

  return (
    <View style={styles.page}>
      <Loaded result={result}>
        {({ license, qualification, face }) => (
          <>
            <ScrollView>
              <DocumentSection title="驾驶证">
                {renderTile('主页正面', license?.driverLicencePhotoFrontId)}
                {renderTile('副页正面', license?.frontPhotoId)}
              </DocumentSection>
              <DocumentSection title="从业资格证信息">
                {renderTile('从业资格证正面', qualification?.qualificationPhotoFrontId)}
                {renderTile('从业资格证背面', qualification?.qualificationPhotoBackId)}
              </DocumentSection>
              <DocumentSection title="人脸信息">{renderTile('人脸信息', face?.fileId)}</DocumentSection>
            </ScrollView>
            <FooterButtons
              buttons={[
                { text: '拒绝', isDestructive: true, onClick: openRejectionPage },
                { text: '通过', onClick: () => goTo('CarManagerDriverReviewSuccess', { id }) },
              ]}
            />
          </>
        )}
      </Loaded>
      {viewer}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
