import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { FileImageTile } from '@/business/certificates';
import { FormInput } from '@/common';

import type { Licence, Numbers } from '../licences';

import { PaperSection } from './PaperSection';

type LicenceSectionProps = {
  /** The kind of vehicle. For a trailer, the field labels start with "挂车". */
  vehicle: '牵引车' | '挂车';
  licence?: Licence | null;
  numbers: Numbers;
  onChange: (numbers: Numbers) => void;
  onLook: (fileId: string) => void;
};

/** Shows the licence that was submitted with a vehicle. The manager can correct its numbers. */
export function LicenceSection({ vehicle, licence, numbers, onChange, onLook }: LicenceSectionProps) {
  const before = vehicle === '挂车' ? vehicle : '';
  const field = (label: string, name: keyof Numbers) => (
    <FormInput
      label={`${before}${label}`}
      labelWidth={styles.label}
      required
      iconVisible
      value={numbers[name]}
      onChange={(text) => onChange({ ...numbers, [name]: text })}
    />
  );
  return (
    <PaperSection title={`${vehicle}行驶证信息`}>
      <View style={styles.fields}>
        {field('车牌号', 'plateNo')}
        {field('车架号', 'vin')}
      </View>
      <FileImageTile title="主页正面" fileId={licence?.frontPhotoId} onClick={onLook} />
      <FileImageTile title="主页背面" fileId={licence?.backPhotoId} onClick={onLook} />
      <FileImageTile title="副页正面" fileId={licence?.secondFrontPhotoId} onClick={onLook} />
      <FileImageTile title="副页背面" fileId={licence?.secondBackPhotoId} onClick={onLook} />
    </PaperSection>
  );
}

const styles = StyleSheet.create({
  fields: { width: '100%', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
  label: { width: px2dp(220) },
});
