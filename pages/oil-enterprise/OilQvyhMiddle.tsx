/*
 * Loads whether the company has an account, then the figures for the headline, and shows the menu
 * below them. The second request depends on the first for PetroChina: `loadAccount` makes no
 * request until the status says that the account is open. For the platform's own stations the
 * statistics load regardless of the status.
 */
import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { createSuccessReply, requireData, type ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { AccountHome, HeadlineAmount } from '@/business/oil';
import { _, HeaderButton, LoadFailed, Loading, useServerData } from '@/common';

import type { PetroChinaAccount, PlatformStationTotal } from './apiTypes';
import { EntOilMenu } from './parts/EntOilMenu';

/** Replaces missing data with `fallback`, because a success without data is a valid reply here. */
async function allowMissingData<Data>(request: Promise<ServerReply<Data>>, fallback: Data) {
  const reply = await request;
  return reply.success ? createSuccessReply(reply.data ?? fallback) : reply;
}

/**
 * The fallback must be false and not undefined, because the page reads undefined as a status that
 * is not known yet.
 */
const loadAccountStatus = () => allowMissingData(api.rebate.entAccountIsOpen(), false);

async function loadAccount(
  isPlatformStation: boolean,
  hasPetroChinaAccount: boolean,
): Promise<ServerReply<(PetroChinaAccount & PlatformStationTotal) | null>> {
  if (isPlatformStation) return allowMissingData(api.energy.verificationStatistics({}), {});
  // Without an open account there is nothing to ask for, so a successful null is returned instead
  // of a failure.
  return hasPetroChinaAccount ? requireData(api.rebate.entAccountDetail()) : createSuccessReply(null);
}

/** The company's home page for fuel at PetroChina stations or, if `cur` is 1, at the platform's own stations. */
export function OilQvyhMiddle({ route }: ScreenProps<'OilQvyhMiddle'>) {
  // Accepts a number or a numeric string. Anything else, including a missing value, becomes 0 and
  // selects PetroChina.
  const cur = Number(route.params.cur) === 1 ? 1 : 0;
  const accountStatus = useServerData(loadAccountStatus);
  // The platform may refuse this request if the company has no account yet, so the menu is also shown after a refusal.
  const isRequestRefused = accountStatus.data === undefined && Boolean(accountStatus.failureReason);
  const hasOpenAccount = Boolean(accountStatus.data);
  const showsPetroChinaAccount = hasOpenAccount && !cur;
  // Both flags are arguments of the loader, so the account is loaded again when the status turns
  // out to be open.
  const account = useServerData(loadAccount, Boolean(cur), showsPetroChinaAccount);
  const { entBalanceMoney, rebate, verificationTotal } = account.data ?? {};
  const amount = cur ? verificationTotal : entBalanceMoney;

  const showsReloadButton = isRequestRefused || (account.failed && !account.data);
  // For PetroChina, missing data counts as loading until the request fails. The null from the call
  // before the status was known would otherwise pass for a loaded account.
  const isLoading =
    (accountStatus.loading && accountStatus.data === undefined) ||
    (!account.data && (cur ? account.loading : showsPetroChinaAccount && !account.failed));
  // Reloads both results, because a new status can change which account data is needed.
  const reload = () => Promise.all([accountStatus.reload(), account.reload()]);
  return (
    <AccountHome
      picture={cur ? 'qvyhBgBlue' : isLoading ? 'qvDefauleHeadOrange' : 'qvyhBgOrange'} // sic
      pictureHeight={cur ? 603 : 764}
      onRefresh={reload}
      headerButton={<HeaderButton text="油品批发" color={Colors.text6} onClick={() => goTo('QvyhWholesaleMain')} />}
      headline={
        isLoading ? null : (
          <HeadlineAmount
            caption={cur ? '核销总额 (元)' : '账户余额 (元)'}
            amount={amount ? _.formatPrice(amount) : '--'}
            action={
              showsReloadButton
                ? { text: '重新加载', onClick: () => void reload() }
                : showsPetroChinaAccount && { text: '充值', onClick: () => goTo('OilPlatformOilRecharge', { rebate }) }
            }
          />
        )
      }
    >
      {isLoading ? (
        <Loading />
      ) : accountStatus.data === undefined && !isRequestRefused ? (
        <LoadFailed onRetry={reload} />
      ) : (
        <EntOilMenu cur={cur} isOpenEntAccount={hasOpenAccount} />
      )}
    </AccountHome>
  );
}
