/*
 * Shows two photo tiles, front and back, and tells the parent through `selectImg` which side was
 * pressed; the photo ids come in as props.
 */
import { CertiImageItem, PhotoSection } from '@/business/certificates';

type IdentityCardUploadProps = {
  identityCardFrontId?: string;
  identityCardBackId?: string;
  required?: boolean;
  addType?: string;
  isOutDateIdcardLicence?: boolean;
  selectImg: (side: 'front' | 'back') => unknown;
};

/** Upload fields for both sides of a driver's ID card. */
export const IdentityCardUpload = ({ required, selectImg, ...props }: IdentityCardUploadProps) => {
  // Shared by both tiles, so the one expiry flag applies to front and back alike. `required`
  // changes just the note of the section; nothing is checked here.
  const tileProps = { addType: props.addType, isOutDate: props.isOutDateIdcardLicence, isTitled: true };
  return (
    <PhotoSection title="身份证" note={required ? '(必填)' : undefined}>
      <CertiImageItem
        {...tileProps}
        title="点击上身份证人像面"
        type={props.identityCardFrontId}
        exempleImg="idcard1"
        selectImg={() => selectImg('front')}
      />
      <CertiImageItem
        {...tileProps}
        title="点击上传身份证国徽面"
        type={props.identityCardBackId}
        exempleImg="idcard2"
        selectImg={() => selectImg('back')}
      />
    </PhotoSection>
  );
};
