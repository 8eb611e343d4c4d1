import { type WalletCode, walletCodes } from './wallets';

export type Promotion = { deductionType?: string; finalAmount?: string | number; actDescription?: string };
export type PaymentCard = {
  cardNo?: string;
  bankName?: string;
  icon?: string;
  tranScene?: string;
  signId?: string;
  paymentBrandCode?: string;
  data?: { tranScene?: string }[];
};
type Option = { code: string; name?: string };
export type FactoringOptions = { periods?: Option[]; accountMode?: (Option & { other?: string })[] };

/**
 * The payer's cards, discounts and plans for a channel. `success` is missing if no request was needed; `isReplyLost`
 * means that no reply arrived.
 */
type PayerOptions = {
  success?: boolean;
  isReplyLost?: boolean;
  msg?: string;
  cards?: PaymentCard[];
  activity?: Promotion[];
  factoringOptions?: FactoringOptions;
};

/** A payment method that the platform offers for an order. */
export type Channel = {
  paymentBrandCode: string;
  paymentBrandName?: string;
  paymentBrandLogo?: string;
  channelCode?: string;
  channelTypeCode?: string;
  /**
   * An id that the app only sends back to the platform. Payments use this misspelt field, other requests `guidePlanId`.
   */
  guidePlanld?: string; // sic
  guidePlanId?: string;
  activityDTOS?: Promotion[];
} & PayerOptions;

const paymentLabels = {
  pay: { title: '支付金额', buttonLabel: '提交支付', buttonLoadingLabel: '支付中...' },
  factoring: { title: '申请金额', buttonLabel: '提交申请', buttonLoadingLabel: '申请中...' },
  transfer: { title: '转账金额', buttonLabel: '确认', buttonLoadingLabel: '确认中...' },
};
/** Each wallet is a separate group. */
type Group = WalletCode | 'factoring' | 'transfer' | 'bank';
const groupsByBrand: Partial<Record<string, Group>> = { BLZF: 'factoring', XXZF: 'transfer', ENTPAY: 'transfer' };
export const walletCodeOf = ({ paymentBrandCode }: Channel) => walletCodes.find((code) => code === paymentBrandCode);
export const groupOf = (channel: Channel): Group =>
  walletCodeOf(channel) ?? groupsByBrand[channel.paymentBrandCode] ?? 'bank';

/** Returns the channels by group. The groups are in the order of their first channels. */
export function groupChannels(channels: Channel[]) {
  const channelsByGroup = new Map<Group, Channel[]>();
  for (const channel of channels)
    channelsByGroup.set(groupOf(channel), [...(channelsByGroup.get(groupOf(channel)) ?? []), channel]);
  return [...channelsByGroup];
}

/**
 * Whether this channel only submits a request, and the order is paid later by somebody else or in another way. Until
 * then, the order stays unpaid.
 */
export const isPaidLater = (channel: Channel) => ['factoring', 'transfer'].includes(groupOf(channel));

/** The channel that is used to pay, and its fields for the payment request. */
export type PaymentSelection = { channel: Channel; fields: Record<string, string | undefined> };

/** Returns the labels for the amount and the button, which depend on the selected channel. */
export function paymentLabelsOf(selection: PaymentSelection | undefined, isLoading = false) {
  if (isLoading) return paymentLabels.pay;
  if (!selection) return undefined;
  const group = groupOf(selection.channel);
  return group === 'factoring' || group === 'transfer' ? paymentLabels[group] : paymentLabels.pay;
}

export const selectionForCard = (channel: Channel, card: PaymentCard): PaymentSelection => ({
  channel,
  fields: {
    cardNo: card.cardNo,
    channelCode: channel.channelCode,
    tranScene: card.tranScene ?? card.data?.[0]?.tranScene,
    chooseSignId: card.signId,
    choosePaymentBrandCode: channel.paymentBrandCode,
  },
});

/**
 * Returns the preselected instalment plan and account mode (账户模式). Prefers modes with `other`, because the payer
 * sees only those.
 */
const getDefaultPlanFields = ({ factoringOptions }: Channel) => ({
  factoryTypeId: factoringOptions?.periods?.[0]?.code ?? '',
  accountMode:
    (factoringOptions?.accountMode?.find(({ other }) => other) ?? factoringOptions?.accountMode?.[0])?.code ?? '',
});

/** Returns the selection after the payer has tapped a channel without cards. */
export function selectionForChannel(channel: Channel): PaymentSelection {
  const { paymentBrandCode, channelTypeCode, guidePlanld } = channel;
  const group = groupOf(channel);
  if (group === 'transfer') return { channel, fields: { guidePlanld } };
  if (group !== 'factoring') return { channel, fields: { choosePaymentBrandCode: paymentBrandCode, guidePlanld } };
  return {
    channel,
    fields: { guidePlanld, ...getDefaultPlanFields(channel), channelCode: channelTypeCode, paymentBrandCode },
  };
}

/**
 * Returns the initial selection, before the payer has tapped anything. A linked bank card is preferred; a bank transfer
 * is the last choice.
 */
export function getInitialSelection(channels: Channel[]): PaymentSelection | undefined {
  const channelsIn = (group: Group) => channels.filter((channel) => groupOf(channel) === group);
  const noneHasFailed = (list: Channel[]) => list.every(({ success }) => success !== false);

  const [bankChannel] = channelsIn('bank').filter(({ cards }) => cards?.[0]?.cardNo && cards[0].paymentBrandCode);
  if (bankChannel?.paymentBrandCode && noneHasFailed(channelsIn('bank')))
    return selectionForCard(bankChannel, bankChannel.cards![0]);

  const [factoringChannel] = channelsIn('factoring');
  if (factoringChannel && noneHasFailed(channelsIn('factoring'))) {
    return {
      channel: factoringChannel,
      fields: { channelCode: factoringChannel.channelCode, ...getDefaultPlanFields(factoringChannel) },
    };
  }
  const [walletChannel = undefined] = walletCodes.flatMap(channelsIn);
  if (walletChannel) return selectionForChannel(walletChannel);
  const [transferChannel] = channelsIn('transfer');
  return transferChannel && { channel: transferChannel, fields: { channelCode: transferChannel.channelCode } };
}

/**
 * Returns what is left to pay after a fixed deduction, or undefined if the selected channel has no fixed deduction.
 * Only the bank channel "BOCM" can have one.
 */
export function getAmountAfterDeduction(selection?: PaymentSelection) {
  if (selection?.channel.paymentBrandCode !== 'BOCM') return undefined;
  const fixedPromotion = selection.channel.activity?.find(({ deductionType }) => deductionType === 'FIXED');
  return fixedPromotion && (fixedPromotion.finalAmount || '0.00');
}
