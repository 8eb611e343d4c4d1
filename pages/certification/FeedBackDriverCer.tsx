/*
 * Turns the status in the route parameters into a picture and buttons for `OutcomePage`. Going
 * back leads to the same place as the button for status 1: `goToRoleApp` with the user's role.
 */
import { goTo, type ScreenProps } from '@/app/navigation';
import { store } from '@/app/stores';

import { OutcomePage } from './parts/OutcomePage';

function openHome() {
  const { role, modCode, goToRoleApp } = store.userStore;
  return goToRoleApp({ role, modCode, choose: true });
}

/** Shows the result of a driver's application: 0 = rejected, 1 = under review, 2 = approved. */
export function FeedBackDriverCer({ route }: ScreenProps<'FeedBackDriverCer'>) {
  const { status, title, desc, routerFrom, btnText = '完成' } = route.params;
  const retryButton = { text: '重新认证', onClick: () => goTo('DriverCer', { routerFrom }) };
  // Status 2 has no entry, so `buttons` is undefined for an approved application.
  const buttons = { 0: [retryButton], 1: [{ text: btnText, onClick: openHome }] }[status];
  const picture =
    ({ 0: 'iconBigFailureOrange', 2: 'iconBigSuccessGreen' } as const)[status] ?? 'iconWaitingYellowLight';
  return <OutcomePage header="认证结果" onBack={openHome} {...{ picture, title, text: desc, buttons }} />;
}
