import { ScrollView } from 'react-native';

import { CertiExpiredTip } from '@/common/certificates';

import { DownloadImageTile } from './DownloadImageTile';
import { PaperSection } from './PaperSection';
import type { RoadPermit, VehicleLicence } from './useVehiclePapers';

const pages = ['主页正面', '主页反面', '副页正面', '副页反面'];
const tiles = (fileIds: readonly (string | undefined)[], isOutDate: boolean) =>
  pages.map((title, page) => (
    <DownloadImageTile key={title} title={title} fileId={fileIds[page]} isOutDate={isOutDate} />
  ));

export function VehiclePapers({ licence = {}, permit = {} }: { licence?: VehicleLicence; permit?: RoadPermit }) {
  const isLicenceOut = licence.licenseStatus === 1;
  const isPermitOut = permit.transportStatus === 1;
  return (
    <ScrollView>
      {isLicenceOut || isPermitOut ? <CertiExpiredTip /> : null}
      <PaperSection title="行驶证">
        {tiles(
          [licence.frontPhotoId, licence.backPhotoId, licence.secondFrontPhotoId, licence.secondBackPhotoId],
          isLicenceOut,
        )}
      </PaperSection>
      <PaperSection title="道路运输许可证">
        {tiles(
          [permit.transportionPhotoFrontId, permit.transportionPhotoBackId, permit.frontPhotoId, permit.backPhotoId],
          isPermitOut,
        )}
      </PaperSection>
    </ScrollView>
  );
}
