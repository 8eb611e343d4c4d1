/*
 * Configures the shared sub-card page for the internal Shell account, with a single unnamed tab
 * and a filter by company. Requests carry `entAccountType: 1`, which ties the list to this
 * account, and `orderByType` falls back to 1 whenever no order is chosen. A low balance is flagged
 * only on vehicle cards whose warning code is 1.
 */
import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import {
  balanceOrderSection,
  cardStateSection,
  cardTypeSection,
  isVehicleCard,
  SubCardPage,
  useEnterpriseSection,
} from '@/business/oil';

/**
 * Both the batch form and the form for a single card get this name.
 */
const routeFrom = 'QvyhShellEntCardListChengdu';
/**
 * Lists the sub-cards that are funded from the Shell account for Chengdu, for all companies that share this account.
 */
export function QvyhShellEntCardListChengdu({ route }: ScreenProps<'QvyhShellEntCardListChengdu'>) {
  // While this is undefined, the page gets no sections at all, not even those that don't depend on
  // the companies.
  const enterpriseSection = useEnterpriseSection();
  return (
    <SubCardPage
      action={{
        text: '批量拨油',
        icon: 'iconPiliangBlue', // sic
        // The batch form is fixed to account 1. The form for a single card takes `cur` from the
        // route and falls back to 1 only if it is null or undefined, so a `cur` of 0 is kept.
        onClick: () => goTo('QvyhShellEntOilTransfer', { routeFrom, oilType: 'more', cur: 1 }),
      }}
      tabs={[
        {
          name: '',
          code: 1,
          placeholder: '搜索车牌号/姓名/手机号',
          ...lists.shell.pageCarAccount,
        },
      ]}
      sections={
        enterpriseSection
          ? {
              enterpriseId: { ...enterpriseSection, wideOptions: true },
              balance: { title: '油卡余额', unit: '元', appliesWhileTyping: true },
              orderByType: balanceOrderSection,
              cardType: cardTypeSection,
              state: cardStateSection,
            }
          : undefined
      }
      toRequestFields={({ text, selection }) => ({
        appCarKeyWord: text || null,
        entAccountType: 1,
        cardType: selection?.cardType ?? null,
        orderByType: selection?.orderByType ?? 1,
        state: selection?.state ?? null,
        enterpriseId: selection?.enterpriseId ?? '',
        ...(selection?.balance ?? { minBalance: '', maxBalance: '' }),
      })}
      formatLowBalanceWarning={(_, count) => `油卡余额预警：${count}张`}
      label="卡号"
      balanceLabel="余额 "
      recallDestinationText="企业账户"
      needsHolder={false}
      isBalanceLow={(card) => isVehicleCard(card) && card.warnState?.code === 1}
      services={api.energy}
      openAllocationForm={(card) =>
        goTo('QvyhShellEntOilTransfer', { card, routeFrom, oilType: 'one', cur: route.params.cur ?? 1 })
      }
      openRecords={(driverInfo) => goTo('QvyhShellEntAccountChangeRecord', { driverInfo })}
    />
  );
}
