/*
 * Shows the photos of a vehicle's licence and road transport permit in two sections of four tiles.
 * Each section has its own `Loaded` around its own result, so one can show its tiles without the
 * other. Expiry is worked out beforehand from the data that has come: either expired document puts
 * the tip above the scroll view, but only that document's tiles are marked.
 */
import { ScrollView } from 'react-native';

import { CertiExpiredTip } from '@/business/certificates';
import { Loaded } from '@/common';

import { documentForVehicleKind } from '../fleet';

import { DocumentSection } from './DocumentSection';
import { DownloadImageTile } from './DownloadImageTile';
import type { useVehicleDocuments } from './useVehicleDocuments';

/**
 * Titles and file ids are paired by index, so each id array below must keep this order. The titles
 * are also the React keys and must stay unique.
 */
const photoTitles = ['主页正面', '主页反面', '副页正面', '副页反面'];
const renderTiles = (fileIds: readonly (string | undefined)[], isOutDate: boolean) =>
  photoTitles.map((title, index) => (
    <DownloadImageTile key={title} title={title} fileId={fileIds[index]} isOutDate={isOutDate} />
  ));

type VehicleDocumentSectionsProps = Pick<ReturnType<typeof useVehicleDocuments>, 'licencesResult' | 'permitsResult'> & {
  /**
   * The kind of vehicle whose documents are shown. The replies contain the documents of both the tractor and the
   * trailer.
   */
  kind?: number;
};

export function VehicleDocumentSections({ licencesResult, permitsResult, kind }: VehicleDocumentSectionsProps) {
  // The empty object stands in while nothing has loaded or no document fits the kind. The status
  // is then undefined, so nothing counts as expired.
  const licence = documentForVehicleKind(kind, licencesResult.data) ?? {};
  const permit = documentForVehicleKind(kind, permitsResult.data) ?? {};
  const isLicenceExpired = licence.licenseStatus === 1;
  const isPermitExpired = permit.transportStatus === 1;
  return (
    <>
      {isLicenceExpired || isPermitExpired ? <CertiExpiredTip /> : null}
      <ScrollView>
        <DocumentSection title="行驶证">
          <Loaded result={licencesResult}>
            {() =>
              renderTiles(
                [licence.frontPhotoId, licence.backPhotoId, licence.secondFrontPhotoId, licence.secondBackPhotoId],
                isLicenceExpired,
              )
            }
          </Loaded>
        </DocumentSection>
        <DocumentSection title="道路运输许可证">
          <Loaded result={permitsResult}>
            {() =>
              renderTiles(
                [
                  permit.transportionPhotoFrontId,
                  permit.transportionPhotoBackId,
                  permit.frontPhotoId,
                  permit.backPhotoId,
                ],
                isPermitExpired,
              )
            }
          </Loaded>
        </DocumentSection>
      </ScrollView>
    </>
  );
}
