/*
 * Displays the licence and the road transport permit of one kind of vehicle, four photo tiles
 * each. `papersOf` picks the matching document out of each reply, and its status decides both the
 * tip at the top and the mark on that document's tiles. The two replies are handled apart, so an
 * expired licence leaves the permit's tiles unmarked.
 */
import { ScrollView } from 'react-native';

import { CertiExpiredTip } from '@/business/certificates';
import { Loaded } from '@/common';

import { papersOf } from '../fleet';

import { DownloadImageTile } from './DownloadImageTile';
import { PaperSection } from './PaperSection';
import type { useVehiclePapers } from './useVehiclePapers';

/**
 * The position of a title decides which file id it gets: the third, `副页正面`, takes `fileIds[2]`.
 * Reordering one side alone would put photos under wrong titles.
 */
const pages = ['主页正面', '主页反面', '副页正面', '副页反面'];
const tiles = (fileIds: readonly (string | undefined)[], isOutDate: boolean) =>
  pages.map((title, page) => (
    <DownloadImageTile key={title} title={title} fileId={fileIds[page]} isOutDate={isOutDate} />
  ));

type VehiclePapersProps = Pick<ReturnType<typeof useVehiclePapers>, 'licences' | 'permits'> & {
  /**
   * The kind of vehicle whose documents are shown. The replies contain the documents of both the tractor and the
   * trailer.
   */
  kind?: number;
};

export function VehiclePapers({ licences, permits, kind }: VehiclePapersProps) {
  // Falling back to `{}` keeps the field reads below from throwing before the reply has come.
  const licence = papersOf(kind, licences.data) ?? {};
  const permit = papersOf(kind, permits.data) ?? {};
  const isLicenceOut = licence.licenseStatus === 1;
  const isPermitOut = permit.transportStatus === 1;
  return (
    <>
      {isLicenceOut || isPermitOut ? <CertiExpiredTip /> : null}
      <ScrollView>
        <PaperSection title="行驶证">
          <Loaded result={licences}>
            {() =>
              tiles(
                [licence.frontPhotoId, licence.backPhotoId, licence.secondFrontPhotoId, licence.secondBackPhotoId],
                isLicenceOut,
              )
            }
          </Loaded>
        </PaperSection>
        <PaperSection title="道路运输许可证">
          <Loaded result={permits}>
            {() =>
              tiles(
                [
                  permit.transportionPhotoFrontId,
                  permit.transportionPhotoBackId,
                  permit.frontPhotoId,
                  permit.backPhotoId,
                ],
                isPermitOut,
              )
            }
          </Loaded>
        </PaperSection>
      </ScrollView>
    </>
  );
}
