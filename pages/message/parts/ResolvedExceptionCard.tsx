/*
 * Presents the recorded outcome of an exception as labelled rows. The rows are filled in only when
 * auditStatus is 2; for other states the card shows just its title.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { ExceptionReport } from '@/business/waybill/apiTypes';
import { LabelRows, Text } from '@/common';

import { Card } from './Card';
import { dispatchOperationCode } from './resolution';

/** Shows who has handled an exception, and how. */
export function ResolvedExceptionCard({ report }: { report: ExceptionReport }) {
  const { auditStatus, operation, driver, operationCarNo, remark, userName, operationTime } = report;
  // When this is false, the driver and plate entries in the rows array become false instead of a
  // label and value pair.
  const hasDispatchedVehicle = operation === dispatchOperationCode;
  // Stays null when the list is missing or empty. Each driver gets a line, and filtering before
  // the join avoids a stray space or "undefined" when the name or mobile number is absent.
  const driverList = driver?.length ? (
    <View>
      {driver.map(({ id, name, mobile }) => (
        <Text key={id} style={styles.driver}>
          {[name, mobile].filter(Boolean).join(' ')}
        </Text>
      ))}
    </View>
  ) : null;
  return (
    <Card title="操作信息">
      {auditStatus === 2 ? (
        <LabelRows
          rows={[
            ['对应操作', '已处理'],
            hasDispatchedVehicle && ['司机', driverList],
            hasDispatchedVehicle && ['车牌号', operationCarNo],
            ['备注', remark],
            ['操作人', userName],
            ['操作时间', operationTime],
          ]}
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  driver: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5, textAlign: 'right' },
});
