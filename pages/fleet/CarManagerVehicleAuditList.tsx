/*
 * Supplies the shared `AuditList` with what is particular to vehicles: the service, the search
 * field, an event name and the mapping from a row to a card. Auditing a row passes on only its id,
 * and the detail page loads the rest. A missing time is checked before it is formatted, because
 * `dayjs(undefined)` would give the current time.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

import type { VehicleApplication } from './apiTypes';
import { AuditList } from './parts/AuditList';
import { cardStyles } from './parts/cardStyles';

/**
 * The slash, the icon and the second plate appear together or not at all, so a vehicle without a
 * trailer shows just its own plate.
 */
const renderPlates = ({ carNo, trailerCarNo }: VehicleApplication) => (
  <View style={styles.plates}>
    <Text style={cardStyles.title}>{carNo}</Text>
    {trailerCarNo ? (
      <>
        <Text style={cardStyles.title}>/</Text>
        <Picture name="iconTrailer" size={px2dp(36)} />
        <Text style={cardStyles.title}>{trailerCarNo}</Text>
      </>
    ) : null}
  </View>
);

/** Lists the vehicles that were submitted for the company's fleet. */
export const CarManagerVehicleAuditList = () => (
  <AuditList
    placeholder="搜索车牌号"
    {...lists.fleet.pageArchivesCarAut}
    searchField="carNo"
    event="refrashEntCarList"
    toCardContent={(row) => ({
      state: row.auditingState?.code,
      title: renderPlates(row),
      lines: [
        `提交人：${row.name ?? ''}（${row.mobile ?? ''}）`,
        `提交时间：${row.createTime ? dayjs(row.createTime).format('YYYY-MM-DD HH:mm:ss') : ''}`,
      ],
      auditor: row.auditingUserName,
      reason: row.auditingReason,
    })}
    onAudit={({ id }) => goTo('CarManagerVehicleAuditDetail', { id })}
  />
);

const styles = StyleSheet.create({
  plates: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: px2dp(8) },
});
