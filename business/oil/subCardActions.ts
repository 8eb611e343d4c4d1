import { createElement } from 'react';

import { showMessageBox, tip } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { showAlert, showFailure, Text, withProgress } from '@/common';

import { isDisabledCard, isVehicleCard, type OilSubCard } from './records';

export type SubCardServices = {
  /** The word for a card in dialogs. By default, it depends on whether the card belongs to a vehicle or a driver. */
  cardName?: string;
  updateState: (card: { userAccountId?: string; state: { code: number } }) => Promise<ServerReply>;
  balanceBack: (card: { userAccountId?: string }) => Promise<ServerReply>;
  /** Checks whether money can be allocated to the card now and, if not, why. */
  checkDistribution?: (card: OilSubCard) => Promise<ServerReply<{ checkResult?: boolean; message?: string }>>;
};

const questionStyle = { fontSize: 15, lineHeight: 23, color: Colors.text5 } as const;

/** Asks for confirmation before a card is enabled or disabled. `cardName` is the text for the card in the dialog. */
export function confirmCardStateChange(isCurrentlyEnabled: boolean, cardName: string, okFn: () => unknown) {
  const actionText = createElement(
    Text,
    { style: { color: Colors.primary4 } },
    isCurrentlyEnabled ? ' 禁用 ' : ' 启用 ',
  );
  showMessageBox({
    title: isCurrentlyEnabled ? '停用确认' : '启用确认',
    text: createElement(Text, { style: questionStyle }, '点击确定后将', actionText, cardName),
    okText: '确定',
    cancelText: '取消',
    okFn,
  });
}

const cardNounOf = ({ cardName }: SubCardServices, card: OilSubCard) =>
  cardName ?? (isVehicleCard(card) ? '车辆油卡' : '司机油卡');

export function toggleCardState(card: OilSubCard, services: SubCardServices, onSwitched: () => void) {
  const code = card.state?.code;
  if (code !== 1 && code !== 2) return;
  confirmCardStateChange(code === 1, `该${cardNounOf(services, card)}`, async () => {
    const { userAccountId } = card;
    const state = { code: code === 1 ? 2 : 1 };
    const reply = await withProgress('提交中...', () => services.updateState({ userAccountId, state }));
    if (!reply.success) return tip(reply.msg);
    // Update the row immediately, because reloading the list may take a while, or fail.
    card.state = { ...state, name: code === 1 ? '禁用' : '启用' };
    onSwitched();
    tip(code === 1 ? '禁用成功' : '启用成功');
  });
}

type RecallOptions = {
  openRecords: () => unknown;
  /** Where the money goes. The question in the dialog ends with this text. */
  target?: string;
};

/** Recalls the balance of a card, after the user has confirmed it. */
export function recallBalance(
  card: OilSubCard,
  services: SubCardServices,
  { openRecords, target = '企业账户中' }: RecallOptions,
) {
  showMessageBox({
    title: '提示',
    text: `确认收回后，会将${cardNounOf(services, card)}余额收回到${target}`,
    okText: '确定',
    cancelText: '取消',
    okFn: async () => {
      const { userAccountId } = card;
      const reply = await withProgress('提交中...', () => services.balanceBack({ userAccountId }));
      if (reply.success) tip('回收成功');
      else showFailure(reply, openRecords);
    },
  });
}

/** Returns why money can't be allocated to a card, or undefined if the app finds no reason. */
function validateRecipientCard(card: OilSubCard, needsHolder = true) {
  if (needsHolder && !isVehicleCard(card) && !card.authorizeName) return '分配使用人后才能对油卡进行拨油';
  return isDisabledCard(card) ? '油卡账户已被禁用，请先启用后再拨油' : undefined;
}

export async function openAllocationFormIfAllowed(
  card: OilSubCard,
  services: SubCardServices,
  openForm: () => unknown,
  needsHolder?: boolean,
) {
  const errorMessage = validateRecipientCard(card, needsHolder);
  if (errorMessage) return showAlert(errorMessage);
  const reply = services.checkDistribution && (await requireData(services.checkDistribution(card)));
  if (reply && !reply.success) return tip(reply.msg);
  if (reply && !reply.data.checkResult)
    return showAlert(reply.data.message ?? '该油卡暂时不能拨油', { isClickBg: false });
  openForm();
}
