import { CertiImageItem } from './CertiImageItem';
import { CertiSampleImageItem } from './CertiSampleImageItem';
import { PhotoSection } from './PhotoSection';
import {
  type Vehicle,
  vehicleKey,
  vehiclePages,
  type VehiclePaperPage,
  type VehiclePhotoKey,
  type VehiclePhotos,
} from './vehiclePapers';

/** The captions for the photos of one certificate, keyed by page. */
export type Captions = Partial<Record<VehiclePaperPage, string>>;

export const licenceCaptions: Captions = {
  licensefrontPhotoId: '上传行驶证主页正面',
  licenseBackPhotoId: '上传行驶证主页背面',
  licenseSecondFrontPhotoId: '上传行驶证副页正面',
  licenseSecondBackPhotoId: '上传行驶证副页背面',
};

type VehiclePhotoBlockProps = {
  title: string;
  note?: string;
  captions: Captions;
  vehicle: Vehicle;
  photos: VehiclePhotos;
  selectImg: (key: VehiclePhotoKey) => unknown;
  addType?: string;
  /** Whether the certificate has expired. */
  isOutDate?: boolean;
  /**
   * The layout: only the photos ("plain"), photos with captions ("titled"), or each photo next to its example
   * ("sample").
   */
  look?: 'plain' | 'titled' | 'sample';
};

/** The photos of one vehicle certificate. */
export const VehiclePhotoBlock = ({ title, note, look = 'plain', ...block }: VehiclePhotoBlockProps) => (
  <PhotoSection title={title} note={note}>
    {(Object.keys(block.captions) as VehiclePaperPage[]).map((page) => {
      const key = vehicleKey(page, block.vehicle);
      const photo = {
        title: block.captions[page] ?? '',
        type: block.photos[key],
        exempleImg: vehiclePages[page][0],
        addType: block.addType,
        isOutDate: block.isOutDate,
        selectImg: () => block.selectImg(key),
      };
      return look === 'sample' ? (
        <CertiSampleImageItem key={key} {...photo} />
      ) : (
        <CertiImageItem key={key} {...photo} isTitled={look === 'titled'} />
      );
    })}
  </PhotoSection>
);
