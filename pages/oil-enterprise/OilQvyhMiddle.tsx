import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, goToNamed, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _, Loading, PictureMessage, Text, Touchable, useServerData } from '@/common';
import { HomeFrame, MenuCell } from '@/common/home';
import type { PictureName } from '@/images';

import { OilBackKey } from './parts/OilBackKey';

type Account = { entBalanceMoney?: number | string; rebate?: number | string };

/** Title, picture and route of each entry; some are there for one kind of card only. */
const menus: Record<0 | 1, readonly (readonly [title: string, picture: PictureName, route: string])[]> = {
  0: [
    ['子卡管理', 'iconOilSub', 'OilPlatformOilTransferManage'],
    ['拨油管理', 'iconBoyouOrange', 'OilPlatformOilTransferRecordEnterprise'],
    ['机构管理', 'iconOrgBlue', 'OilPlatFormOrgManageList'],
    ['账户明细', 'iconOilMingxi', 'BalanceChangeRecord'],
    ['核销记录', 'iconHexiaoRecord', 'OilPlatformWriteOffRecordEnterprise'],
    ['企业拨油', 'iconEntBoyou', 'OilAllocationRecordEnterprise'],
  ],
  1: [
    ['子卡管理', 'iconOilSub', 'OilPlatformOilTransferManageQvyz'],
    ['拨油管理', 'iconBoyouOrange', 'OilDisplacementRecordQvyh'],
    ['油卡明细', 'iconOilMingxi', 'BalanceChangeRecordQvyz'],
    ['核销记录', 'iconHexiaoRecord', 'OilPlatformWriteOffRecordEnterpriseQvyz'],
  ],
};

/** Whether the enterprise's account at the oil company is open, and what it holds; newly asked at each return. */
function useAccount() {
  const [isOpen, setIsOpen] = useState<boolean>();
  const [account, setAccount] = useState<Account>();
  const [isLoading, setIsLoading] = useState(true);

  async function load() {
    const opened = await api.rebate.entAccountIsOpen<unknown>();
    if (opened.success) setIsOpen(Boolean(opened.data));
    if (opened.data) {
      const detail = await api.rebate.entAccountDetail<Account>();
      if (detail.success) setAccount(detail.data);
      else tip(detail.msg);
    }
    setIsLoading(false);
  }
  return { isOpen, account, isLoading, load };
}

const WriteOffTotal = () => {
  const { data } = useServerData(() => api.energy.verificationStatistics<{ verificationTotal?: number | string }>({}));
  return <Figure caption="核销总额 (元)" amount={data?.verificationTotal} />;
};

const Figure = ({ caption, amount }: { caption: string; amount?: number | string }) => (
  <>
    <Text style={styles.caption}>{caption}</Text>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
      {amount ? _.formatPrice(amount) : '--'}
    </Text>
  </>
);

/** The enterprise's home of one kind of fuel card: what the account holds, and the way to everything else. */
export function OilQvyhMiddle({ route }: ScreenProps<'OilQvyhMiddle'>) {
  const cur = Number(route.params.cur) === 1 ? 1 : 0;
  const { isOpen, account, isLoading, load } = useAccount();

  return (
    <HomeFrame
      picture={cur ? 'qvyhBgBlue' : isLoading ? 'qvDefauleHeadOrange' : 'qvyhBgOrange'} // sic
      pictureHeight={cur ? 603 : 764}
      floating={<OilBackKey />}
      onReload={load}
    >
      <OilBackKey />
      <View style={styles.figure}>
        {isLoading ? null : cur ? (
          <WriteOffTotal />
        ) : (
          <>
            <Figure caption="账户余额 (元)" amount={account?.entBalanceMoney} />
            {isOpen ? (
              <Touchable
                accessibilityRole="button"
                onPress={() => goTo('OilPlatformOilRecharge', { rebate: account?.rebate })}
                style={styles.recharge}
              >
                <Text style={styles.rechargeText}>充值</Text>
              </Touchable>
            ) : null}
          </>
        )}
      </View>
      {isLoading ? <Loading /> : null}
      {!isLoading && isOpen === undefined ? (
        <PictureMessage
          picture="network_error"
          lines="加载失败，请检查网络后重试"
          button={{ text: '重新加载', onClick: load }}
        />
      ) : null}
      {!isLoading && isOpen !== undefined ? (
        <View style={styles.menu}>
          {menus[cur].map(([name, picture, url]) => (
            <MenuCell
              key={name}
              entry={{ name }}
              picture={picture}
              columns={3}
              onClick={() => (isOpen ? goToNamed(url) : goTo('OilPlatformQVYHMainLeaflet'))}
              style={styles.cell}
            />
          ))}
        </View>
      ) : null}
    </HomeFrame>
  );
}

const styles = StyleSheet.create({
  figure: { height: px2dp(330), alignItems: 'center', justifyContent: 'center' },
  caption: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  amount: {
    maxWidth: '90%',
    marginTop: px2dp(8),
    fontSize: px2dp(64),
    lineHeight: px2dp(84),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: Colors.text6,
  },
  recharge: {
    height: px2dp(60),
    justifyContent: 'center',
    marginTop: px2dp(16),
    paddingHorizontal: px2dp(40),
    borderRadius: px2dp(30),
    backgroundColor: Colors.warning4,
  },
  rechargeText: { fontSize: px2dp(28), fontWeight: '500', color: Colors.text1 },
  menu: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    margin: px2dp(24),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  cell: { paddingVertical: px2dp(24) },
});
