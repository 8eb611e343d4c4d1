/*
 * Renders an editable plate number and VIN above four licence photos, for a tractor or a trailer.
 * The numbers live in the parent: an edit goes out through `onChange` and returns as `numbers`.
 * The photos are for viewing, and a tile reports a press through `onOpenPhoto`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { FileImageTile } from '@/business/certificates';
import { FormInput } from '@/common';

import type { Licence, LicenceNumbers } from '../licences';

import { DocumentSection } from './DocumentSection';

type LicenceSectionProps = {
  /** The kind of vehicle. For a trailer, the field labels start with "挂车". */
  vehicleKindName: '牵引车' | '挂车';
  /**
   * Null or undefined still gives four tiles, each without a file id.
   */
  licence?: Licence | null;
  numbers: LicenceNumbers;
  onChange: (numbers: LicenceNumbers) => void;
  onOpenPhoto: (fileId: string) => void;
};

/** Shows the licence that was submitted with a vehicle. The manager can correct its numbers. */
export function LicenceSection({ vehicleKindName, licence, numbers, onChange, onOpenPhoto }: LicenceSectionProps) {
  const labelPrefix = vehicleKindName === '挂车' ? vehicleKindName : '';
  // Copies `numbers` and replaces one field, so the parent gets a complete object. With 挂车, the
  // plate field is labelled 挂车车牌号; with 牵引车, it is 车牌号.
  const renderField = (label: string, name: keyof LicenceNumbers) => (
    <FormInput
      label={`${labelPrefix}${label}`}
      labelWidth={styles.label}
      required
      iconVisible
      value={numbers[name]}
      onChange={(text) => onChange({ ...numbers, [name]: text })}
    />
  );
  return (
    <DocumentSection title={`${vehicleKindName}行驶证信息`}>
      <View style={styles.fields}>
        {renderField('车牌号', 'plateNo')}
        {renderField('车架号', 'vin')}
      </View>
      <FileImageTile title="主页正面" fileId={licence?.frontPhotoId} onClick={onOpenPhoto} />
      <FileImageTile title="主页背面" fileId={licence?.backPhotoId} onClick={onOpenPhoto} />
      <FileImageTile title="副页正面" fileId={licence?.secondFrontPhotoId} onClick={onOpenPhoto} />
      <FileImageTile title="副页背面" fileId={licence?.secondBackPhotoId} onClick={onOpenPhoto} />
    </DocumentSection>
  );
}

const styles = StyleSheet.create({
  fields: { width: '100%', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
  label: { width: px2dp(220) },
});
