/*
 * Configures the shared balance history page with the organisation's list of changes and its own
 * types. A tap on a change passes the whole record to the detail page.
 */
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { CardBalanceHistoryPage } from '@/business/oil';

/** The balance history of one of an organisation's cards, month by month. */
export function DirverOrgAccountRecord({ route }: ScreenProps<'DirverOrgAccountRecord'>) {
  const { enterpriseId, userAccountId } = route.params.cardInfo;
  return (
    <CardBalanceHistoryPage
      title="油卡明细"
      {...lists.organisation.queryUserAccountChange}
      typeOptions={typeOptions}
      enterpriseId={enterpriseId}
      userAccountId={userAccountId}
      toRequestCodes={(codes) =>
        typeOptions
          .map(({ val }) => val)
          .filter((code) => codes.includes(code))
          .join(',')
      }
      defaultCodes=""
      openBalanceChange={(change) => goTo('DirverOrgSubAccountDetail', change)}
    />
  );
}

/**
 * The order matters for requests: codes are sent in the order of this list, whatever the order of
 * selection. Choosing 3 and then 8 sends "8,3".
 */
const typeOptions = [
  { name: '拨油', val: 8 },
  { name: '拨油退回', val: 9 },
  { name: '核销', val: 3 },
  { name: '余额收回', val: 6 },
  { name: '核销退款', val: 5 },
];
