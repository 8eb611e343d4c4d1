/*
 * Edits a resolution that the parent owns. Choosing an operation, filling in the dispatch fields
 * or typing a remark each produces a complete new resolution through onChange, and the form
 * redraws from the props that come back.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { ExceptionReport } from '@/business/waybill/apiTypes';
import { QVTextArea } from '@/common';
import { Tiles } from '@/common/picking/Tiles';

import { Card } from './Card';
import { dispatchOperationCode, type ExceptionResolution, maxRemarkLength, operationsFor } from './resolution';
import { VehicleDispatchFields } from './VehicleDispatchFields';

type ResolutionCardProps = {
  report: ExceptionReport;
  /**
   * Treated as immutable. Each change spreads it into a new object, so the fields that are not
   * being edited survive.
   */
  resolution: ExceptionResolution;
  onChange: (resolution: ExceptionResolution) => void;
};

/** The form in which the company decides how to handle an exception. */
export function ResolutionCard({ report, resolution, onChange }: ResolutionCardProps) {
  // The dispatch fields appear only for dispatchOperationCode. Switching to another operation
  // hides them but leaves their values in the resolution, since only operation is replaced.
  const { operation, remark } = resolution;
  return (
    <Card title="对应操作">
      <Tiles
        isSingleChoice
        options={operationsFor(report)}
        isSelected={({ value }) => value === operation}
        onPress={({ value }) => onChange({ ...resolution, operation: value })}
      />
      {operation === dispatchOperationCode ? (
        <VehicleDispatchFields resolution={resolution} onChange={onChange} />
      ) : null}
      <QVTextArea
        maxLength={maxRemarkLength}
        showsRemaining
        placeholder="请输入备注，选填"
        value={remark}
        onChangeText={(text) => onChange({ ...resolution, remark: text })}
        containerStyle={styles.remark}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  remark: { marginTop: px2dp(28), padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill3 },
});
