import { useState } from 'react';

import { goTo, type RouteName } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { ActionSheet, HeaderButton } from '@/common';

/** Records that the company keeps between its purchases. */
const menuPages: [title: string, route: RouteName][] = [
  ['常用地址', 'WholesaleAddressList'],
  ['我的车辆', 'WholesaleMyCarList'],
  ['我的合同', 'WholesaleContractList'],
];

/** A header button that opens a menu of these records. */
export function MyMenuButton() {
  const [isOpen, setIsOpen] = useState(false);
  const actions = menuPages.map(([text, route]) => ({
    text,
    onClick() {
      setIsOpen(false);
      goTo(route);
    },
  }));
  return (
    <>
      <HeaderButton text="我的" color={Colors.text1} onClick={() => setIsOpen(true)} />
      <ActionSheet visible={isOpen} onClose={() => setIsOpen(false)} actions={actions} />
    </>
  );
}
