import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { ExceptionReport } from '@/business/waybill/apiTypes';
import { QVTextArea, Text, Touchable } from '@/common';

import { Card } from './Card';
import { dispatchOperationCode, type ExceptionResolution, maxRemarkLength, operationsFor } from './resolution';
import { VehicleDispatchFields } from './VehicleDispatchFields';

type ResolutionCardProps = {
  report: ExceptionReport;
  resolution: ExceptionResolution;
  onChange: (resolution: ExceptionResolution) => void;
};

/** The form in which the company decides how to handle an exception. */
export function ResolutionCard({ report, resolution, onChange }: ResolutionCardProps) {
  const { operation, remark } = resolution;
  return (
    <Card title="对应操作">
      <View accessibilityRole="radiogroup" style={styles.operations}>
        {operationsFor(report).map(({ name, value }) => {
          const isSelected = operation === value;
          return (
            <Touchable
              key={value}
              accessibilityRole="radio"
              aria-checked={isSelected}
              onPress={() => onChange({ ...resolution, operation: value })}
              style={[styles.operation, isSelected && styles.selected]}
            >
              <Text style={[styles.operationText, isSelected && styles.selectedText]}>{name}</Text>
            </Touchable>
          );
        })}
      </View>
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
  operations: { flexDirection: 'row', gap: px2dp(20) },
  operation: {
    height: px2dp(68),
    justifyContent: 'center',
    paddingHorizontal: px2dp(36),
    borderWidth: 1,
    borderColor: Colors.fill4,
    borderRadius: px2dp(34),
    backgroundColor: Colors.fill4,
  },
  selected: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  operationText: { fontSize: px2dp(28), color: Colors.text4 },
  selectedText: { color: Colors.primary4 },
  remark: { marginTop: px2dp(28), padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill3 },
});
