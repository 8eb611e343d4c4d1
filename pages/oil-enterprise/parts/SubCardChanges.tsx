/*
 * Shows one sub-card's changes through the shared record page, which supplies the month and the
 * chosen types. These become the request body together with the two ids, and a tap on a row opens
 * the detail page with the change's id and type name. The list's address is filled in only if both
 * ids are present.
 */
import { goTo } from '@/app/navigation';
import { type Coded, RecordPage } from '@/common/oil';

import { noDetails, optionsOf } from '../options';

import { type ChangeRecord, ChangeRow } from './ChangeRow';

type CardChange = ChangeRecord & { userAccountChangeId: string; userBusinessType?: Coded };

/**
 * Each entry becomes an option such as { name: '核销', val: 3 }, so the codes that reach `codesOf`
 * from this filter are numbers.
 */
const types = optionsOf({ 1: '拨油', 2: '拨油退回', 3: '核销', 4: '余额收回', 5: '核销退款' });

/**
 * Without `codesOf` the chosen codes go out unchanged: [1, 3] stays [1, 3]. If there are no
 * choices at all, it is not called and null is sent.
 */
type SubCardChangesProps = {
  title: string;
  enterpriseId?: string;
  userAccountId?: string;
  /** The codes to ask for, of those that were chosen. */
  codesOf?: (codes: (number | string)[]) => (number | string)[];
};

/** The changes of one sub-card, month by month. */
export const SubCardChanges = ({
  title,
  enterpriseId,
  userAccountId,
  codesOf = (codes) => codes,
}: SubCardChangesProps) => (
  <RecordPage
    title={title}
    period="month"
    sections={{ types: { title: '类型', several: true, options: types } }}
    list={{
      url: enterpriseId && userAccountId ? 'fuel-app-api/api/v1/userAccount/queryUserAccountChange' : '',
      methods: 'POST',
      dataPropsName: 'data.list',
      keyProps: 'userAccountChangeId',
    }}
    fields={({ startTime, endTime, choices }) => ({
      enterpriseId,
      userAccountId,
      userBusinessTypeList: choices ? codesOf(choices.types) : null,
      startTime,
      endTime,
      businessOrderNo: '',
    })}
    renderRow={(change: CardChange) => (
      <ChangeRow
        type={change.userBusinessType}
        change={change}
        onClick={() =>
          goTo('DriverAccountDetail', {
            title: change.userBusinessType?.name ?? '',
            userAccountChangeId: change.userAccountChangeId,
          })
        }
      />
    )}
    emptyText={noDetails}
  />
);
