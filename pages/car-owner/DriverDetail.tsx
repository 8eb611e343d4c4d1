/*
 * Turns the person in the route's parameters into a `PersonPage`, without requesting anything
 * itself. A cargo owner gets one figure and no badge. A driver also gets the years of driving and
 * a badge chosen by status, of which only the one for a ban reacts to a tap.
 */
import { type ScreenProps, showMessageBox } from '@/app/navigation';

import { PersonPage } from './parts/PersonPage';
import type { Person } from './people';

const showBanReason = ({ banReason = '', relieveTime = '' }: Person) =>
  showMessageBox({ title: '司机封禁中', text: `封禁原因：${banReason}\n解封时间：${relieveTime}`, okText: '确定' });

/**
 * Shows the details of a driver or, without `isDriver`, of a cargo owner. Vehicle owners and salesmen use this page.
 */
export function DriverDetail({ route }: ScreenProps<'DriverDetail'>) {
  const { data: person, isDriver } = route.params;
  const waybillStat = { value: person.waybillCount, caption: '运单量(单)' };
  if (!isDriver) return <PersonPage title="货主详情" person={person} stats={[waybillStat]} callButtonText="联系货主" />;

  // The comparisons below are strict, so '3' has to become 3 first. A missing status becomes NaN
  // and ends at the last badge.
  const status = Number(person.status);
  const badge =
    status === 3
      ? { text: '封禁中', onClick: () => showBanReason(person) }
      : status === 2
        ? { text: '请假中' }
        : { text: '已认证', isPositive: true };
  return (
    <PersonPage
      title="司机详情"
      person={person}
      badge={badge}
      stats={[{ value: person.driverAge || 0, caption: '驾龄(年)' }, waybillStat]}
      callButtonText="联系司机"
    />
  );
}
