import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { FileImageTile } from '@/business/certificates';
import { Loaded, toRecordReply, useServerData } from '@/common';

import { FootButtons } from './parts/FootButtons';
import { PaperSection } from './parts/PaperSection';
import { usePhotoViewer } from './parts/usePhotoViewer';

type Papers = {
  license?: { driverLicencePhotoFrontId?: string; frontPhotoId?: string } | null;
  qualification?: { qualificationPhotoFrontId?: string; qualificationPhotoBackId?: string } | null;
  face?: { fileId?: string } | null;
};

/** Shows the documents of a driver who has applied to join the company. */
export function CarManagerDriverReviewDetail({ route }: ScreenProps<'CarManagerDriverReviewDetail'>) {
  const { id } = route.params;
  const answer = useServerData(() => toRecordReply(api.fleet.detailsDriverAuditing<Papers | null>({ id })), id);
  const { look, viewer } = usePhotoViewer();
  const tile = (title: string, fileId?: string) => <FileImageTile title={title} fileId={fileId} onClick={look} />;
  const refuse = () => goTo('CarManagerDriverReviewRefuse', { routeFrom: 'CarManagerDriverReviewList', id });

  return (
    <View style={styles.page}>
      <Loaded result={answer}>
        {({ license, qualification, face }) => (
          <>
            <ScrollView>
              <PaperSection title="驾驶证">
                {tile('主页正面', license?.driverLicencePhotoFrontId)}
                {tile('副页正面', license?.frontPhotoId)}
              </PaperSection>
              <PaperSection title="从业资格证信息">
                {tile('从业资格证正面', qualification?.qualificationPhotoFrontId)}
                {tile('从业资格证背面', qualification?.qualificationPhotoBackId)}
              </PaperSection>
              <PaperSection title="人脸信息">{tile('人脸信息', face?.fileId)}</PaperSection>
            </ScrollView>
            <FootButtons
              buttons={[
                { text: '拒绝', isRefusal: true, onClick: refuse },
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
