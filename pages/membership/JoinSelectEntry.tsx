import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';

import { goTo, showProgress } from '@/app/navigation';
import { driverIdentity, isDriver, useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { useIsPageFocused } from '@/common/page/useIsPageFocused';
import { iconAssets } from '@/images';

import { OptionsPage } from './parts/OptionsPage';

const identities = [
  {
    name: '物流公司',
    color: Colors.warning4,
    role: 'qyyg',
    modCode: 'servicedesk',
    icon: iconAssets.iconCompanyYellow,
    text: '可承运货源、企业用油、购买保险等',
  },
  {
    name: '司机',
    color: Colors.primary4,
    ...driverIdentity,
    icon: iconAssets.iconDriverBlue,
    text: '可承接运单、享受便捷加油',
  },
  {
    name: '货主',
    color: '#28BD90',
    role: 'qyyg',
    modCode: 'cargoOwner',
    icon: iconAssets.iconGoodsGreen,
    text: '可发布货源、查看运输进度',
  },
  {
    name: '合作企业',
    color: '#5E4DFF',
    role: 'qyyg',
    modCode: 'businessPlat',
    icon: iconAssets.iconUnionBlue,
    text: '提供保险售卖、车辆回收、商品核销业务',
  },
];

const minTapIntervalMs = 500;
/** Delays the version check by this many milliseconds, so that the new home page loads first. */
const versionCheckDelayMs = 1500;

/** Lets the user choose an identity for the session, and opens its home page. */
export const JoinSelectEntry = observer(function JoinSelectEntry() {
  const { basicStore, userStore } = useStore();
  const { tokenId, role, modCode } = userStore;
  const [selectedIndex, setSelectedIndex] = useState<number>();
  const lastTapTimeRef = useRef(-Infinity);
  // There is only one identity for drivers, so ignore their business platform.
  const currentIndex = identities.findIndex((identity) =>
    isDriver(role) ? isDriver(identity.role) : identity.role === role && identity.modCode === modCode,
  );

  const isFocused = useIsPageFocused();
  // Check regularly whether a user without an identity has been admitted to a company. Stop while this page is covered,
  // so that the check doesn't interrupt a certification.
  useEffect(() => {
    const timer = !isFocused || userStore.role ? undefined : userStore.loopCheckRole();
    return () => clearInterval(timer);
  }, [userStore, isFocused]);

  async function selectIdentity(index: number) {
    // `Math.abs`, so that taps also work after the phone's clock is set back.
    const isRepeatedTap = Math.abs(Date.now() - lastTapTimeRef.current) < minTapIntervalMs;
    lastTapTimeRef.current = Date.now();
    if (isRepeatedTap) return;
    showProgress('正在切换中...');
    setSelectedIndex(index);
    const identity = identities[index];
    try {
      const hasOpened = await userStore.goToRoleApp({ role: identity.role, modCode: identity.modCode, choose: true });
      // The platform may offer a different app version for each identity.
      if (hasOpened) setTimeout(() => basicStore.checkVersion(), versionCheckDelayMs);
    } finally {
      // If the platform refused the identity, or the user stopped waiting for it, the previous one stays selected.
      setSelectedIndex(undefined);
    }
  }

  return (
    <OptionsPage
      hasBrand
      heading="请先选择身份："
      selectedIndex={selectedIndex ?? currentIndex}
      options={identities.map(({ name, color, icon, text }, i) => ({
        titleParts: ['我是', { text: name, color }],
        icon,
        text,
        onSelect: () => selectIdentity(i),
      }))}
      onOtherIdentitiesPress={tokenId ? () => goTo('RoleSwitch') : undefined}
    />
  );
});
