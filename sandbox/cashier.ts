/*
 * Simulates the cashier: it offers payment channels for a bill, accepts a payment, and reports its
 * state until the money has arrived. It also manages bank cards, transaction passwords and the
 * companies that may pay online. Handlers share the bills, cards, password hashes and
 * verifications that cashierDataOf returns. A payment sets an interim state and schedules
 * markAsPaid, so clients have to ask for the state afterwards. Linking a card or resetting a
 * forgotten password takes several requests in a fixed order, and each step leaves a record that
 * the next one looks up.
 */
import { cashier as cashierTable } from '../app/api/tables/cashier';

import { smsCode } from './accounts';
import { type Call, type Handlers, refuse, routeOf } from './handlers';
import { approvalDurationMs, type BankCard, cashierDataOf, type PaymentBill } from './payments';

/**
 * `brand` identifies a channel in requests and in pendingStates. `type` ties it to bank cards,
 * which are linked for one channel type, and is the basis of the plan ID.
 */
type Channel = { brand: string; name: string; logo: string; type: string; promotions?: object[] };

/**
 * The buyer type of a bill decides which channels are offered, and pay searches the same list. A
 * brand of the other buyer type is therefore not found.
 */
const channelsByBuyerType: Record<PaymentBill['buyerType'], Channel[]> = {
  1: [
    { brand: 'QVKJZF', name: '快捷支付', logo: 'logo_credit-card_blue', type: 'QUICK' },
    {
      brand: 'BOCM',
      name: '云汇银行直连',
      logo: 'logo_bank_indigo',
      type: 'DIRECT',
      promotions: [{ deductionType: 'RANDOM', finalAmount: '', actDescription: '随机立减，最高5元' }],
    },
    { brand: 'WX', name: '微信支付', logo: 'logo_chat-circle-dots_green', type: 'WX' },
    { brand: 'ZFB', name: '支付宝支付', logo: 'logo_wallet_blue', type: 'ZFB' },
  ],
  2: [
    { brand: 'BLZF', name: '保理支付', logo: 'logo_handshake_orange', type: 'FACTORING' },
    { brand: 'ENTPAY', name: '企业网银支付', logo: 'logo_bank_blue', type: 'ENTPAY' },
    { brand: 'XXZF', name: '线下转账', logo: 'logo_receipt_teal', type: 'TRANSFER' },
  ],
};
const instalmentOptions = {
  periods: [3, 6, 12].map((count) => ({ code: String(count), name: `${count}期` })),
  accountMode: [{ code: 'M30', name: '月结', other: '每月30日还款' }],
};

/** The initial state of payments that are not settled immediately. */
const pendingStates: Partial<Record<string, PaymentBill['state']>> = {
  BLZF: { code: 'AUDIT', name: '申请已提交' },
  XXZF: { code: 'WAIT_ARRIVAL', name: '待到账' },
};

/**
 * The plan ID goes out with the channel list and comes back in the payment request, where pay uses
 * it to find the channel. Channels of one buyer type thus need different types.
 */
const planIdOf = ({ type }: Channel) => `plan-${type}`;
const createPictureUrl = (sandboxUrl: string, id: string) =>
  `${sandboxUrl}/filereso-api/oss/file/viewFile?fileId=${id}`;

/**
 * Needs a signed-in caller as well as a known sign. Both failures give the same message.
 */
function billOf({ data, params, caller }: Call) {
  const bill = caller && cashierDataOf(data).bills.find(({ sign }) => sign === params.sign);
  return bill ?? refuse('支付订单不存在');
}

/**
 * Without a type, returns the caller's cards for all channels. The array is new but the cards are
 * the stored objects, which the deletion below needs for its comparison by identity.
 */
const cardsOf = ({ data, caller }: Call, type?: string) =>
  cashierDataOf(data).cards.filter((card) => card.userId === caller.userId && (!type || card.channelTypeCode === type));

/**
 * Refuses the request unless it contains the correct transaction password. Handlers call this before they change
 * anything.
 */
function requirePassword({ data, caller }: Call, md5Password?: string) {
  // A user without a password gets a message of their own, different from the one for a wrong
  // password.
  const storedHash = cashierDataOf(data).passwordHashes.get(caller.userId);
  if (!storedHash) refuse('您还没有设置交易密码');
  if (storedHash !== md5Password) refuse('交易密码错误，请重新输入');
}

/**
 * Factoring offers instalment plans. For other brands, the options are the caller's cards for the
 * requested channel type, and an empty list if there are none.
 */
function getPaymentOptions(call: Call) {
  const { paymentBrandCode, channelTypeCode } = call.params;
  if (paymentBrandCode === 'BLZF') return [instalmentOptions];
  return cardsOf(call, channelTypeCode).map(({ cardNo, bankName, icon }) => ({
    cardNo,
    bankName,
    paymentBrandCode,
    signId: `sign${cardNo.slice(-4)}`,
    icon: createPictureUrl(call.sandboxUrl, icon),
    tranScene: 'QUICK_PAY',
    data: [{ tranScene: 'QUICK_PAY' }],
  }));
}

/**
 * Opening an account and charging it must both use this ID, or a payment would not reach the
 * card's account.
 */
const ledgerAccountIdOf = ({ cardNo }: BankCard) => `bank:${cardNo}`;

/** How long a bank takes to process a payment, in milliseconds. */
const bankDelayMs = 1500;
/** Marks a bill as paid, even if the payer has left the payment page. */
function markAsPaid(bill: PaymentBill, { brand: code, name }: Channel) {
  // Assigns a new object instead of changing the old one, because a pending state is a single
  // object that bills share.
  bill.state = { code: 'SUCCESS', name: '支付成功' };
  bill.onPaid({ code, name });
}

/** Accepts a payment. The state of the bill shows whether the money has arrived. */
function pay(call: Call) {
  const { params } = call;
  const bill = billOf(call);
  if (bill.state.code === 'CLOSED') refuse('该订单已取消，不能支付');
  // Any state other than WAIT_PAY means that a payment is under way or complete, so a repeated
  // request can't charge the card twice. The message contains the name of the current state.
  if (bill.state.code !== 'WAIT_PAY') refuse(`该订单${bill.state.name}，请勿重复支付`);
  // The request may name the channel by brand in one of three fields, or by plan ID. The first
  // channel that matches any of them is used.
  const channel = channelsByBuyerType[bill.buyerType].find(
    (other) =>
      [params.choosePaymentBrandCode, params.paymentBrandCode, params.channelCode].includes(other.brand) ||
      params.guidePlanld === planIdOf(other),
  );
  if (!channel) return refuse('请选择支付方式');
  const { brand } = channel;
  // A company gets into this set through the openPayApply handler, so that request has to come
  // before the first payment of this kind.
  if (brand === 'ENTPAY' && !cashierDataOf(call.data).onlinePaymentCompanyIds.has(bill.buyerId ?? ''))
    refuse('企业尚未开通线上支付');
  const resultData = `${brand} ${bill.sign}`;
  // Returns before the state changes and before anything is scheduled, so the bill still has the
  // state WAIT_PAY after this request.
  if (brand === 'WX' || brand === 'ZFB') return { businessOrderNo: bill.businessOrderNo, resultData };

  if (bill.buyerType === 1) {
    if (brand === 'QVKJZF') requirePassword(call, params.md5Password);
    // The card must be linked for this channel's type: one that is linked for QUICK is not found
    // for DIRECT.
    const card = cardsOf(call, channel.type).find(({ cardNo }) => cardNo === params.cardNo) ?? refuse('请选择银行卡');
    const lowBalanceMessage = '银行卡余额不足，请更换银行卡';
    const kind = { name: '支付' };
    // Charges the card before the bill changes. If the ledger throws, the bill keeps the state
    // WAIT_PAY and can be paid again, for example with another card.
    call.data.ledger.addTransaction({
      postings: [{ accountId: ledgerAccountIdOf(card), amount: -bill.tradeAmount, kind, lowBalanceMessage }],
    });
  }
  // Must assign the object from pendingStates itself, not a copy, because getPaymentState
  // recognises pending bills by identity.
  bill.state = pendingStates[brand] ?? { code: 'BANK_PROCESSING', name: '银行处理中' };
  // Brands with a pending state take approvalDurationMs, the others 1500 ms. The callback runs
  // without any further request from the payer.
  call.data.runLater(pendingStates[brand] ? approvalDurationMs : bankDelayMs, () => markAsPaid(bill, channel));
  return { businessOrderNo: bill.businessOrderNo };
}

/**
 * Looks the bill up by businessOrderNo, which pay returned, rather than by sign. A bill in a
 * pending state is reported as WAIT_PAY, while BANK_PROCESSING and SUCCESS are passed on as they
 * are.
 */
function getPaymentState({ data, params, caller }: Call) {
  const bill = caller && cashierDataOf(data).bills.find((other) => other.businessOrderNo === params.businessOrderNo);
  if (!bill) return refuse('支付订单不存在');
  // Until the money has arrived, the order itself is unpaid.
  return Object.values(pendingStates).includes(bill.state) ? { code: 'WAIT_PAY', name: '待支付' } : bill.state;
}

const bankOf = (cardNo: string) =>
  cardNo.startsWith('6228') ? ['滇农银行', 'logo_bank_green'] : ['云汇银行', 'logo_bank_indigo'];

/** Sends a code to the cardholder. Returns the verification ID, which the app later sends back with the code. */
function startCardVerification({ data, params, caller }: Call) {
  const { cardNo = '', mobile, channelTypeCode = '' } = params;
  // A missing card number has become an empty string, which fails this check too.
  if (!/^\d{15,19}$/.test(cardNo)) refuse('银行卡号不正确');
  if (mobile !== caller.wholeMobile) refuse('手机号与银行预留的不一致');
  const [bankName, icon] = bankOf(cardNo);
  const checkNo = data.nextId();
  const card = { userId: caller.userId, cardNo, bankName, icon, channelTypeCode };
  // The card waits under its verification ID and is not linked yet. Only confirmSign adds it to
  // the user's cards.
  cashierDataOf(data).cardsByCheckNo.set(checkNo, card);
  // Gives the card a balance of 5000 in the ledger, from which pay later takes the money.
  data.ledger.openAccount(ledgerAccountIdOf(card), 5000);
  return checkNo;
}

/**
 * An unknown verification ID and one that belongs to another user are refused alike. The code is
 * compared only after that. Returns the waiting card and leaves it to the caller to link it or to
 * record the verification.
 */
function verifyCard({ data, params, caller }: Call): BankCard {
  const card = cashierDataOf(data).cardsByCheckNo.get(params.checkNo ?? '');
  if (card?.userId !== caller.userId) return refuse('请先获取验证码');
  return params.smsCode === smsCode ? card : refuse('验证码错误');
}

/**
 * Accepts exactly 32 lower-case hexadecimal digits, so a missing password is refused. It replaces
 * any earlier hash without asking, so handlers must first check that the user may do this.
 */
function setPassword({ data, caller }: Call, md5Password = '') {
  if (!/^[0-9a-f]{32}$/.test(md5Password)) refuse('交易密码格式不正确');
  cashierDataOf(data).passwordHashes.set(caller.userId, md5Password);
}

/**
 * The ID and the names come from the stored company; the other details are the same for each
 * company, except that only 2001 has a card number.
 */
function getEnterpriseInfo({ data, params, caller }: Call) {
  const enterprise = caller && data.enterprises.find(({ enterpriseId }) => enterpriseId === params.buyerId);
  if (!enterprise) return refuse('没有这家企业');
  return {
    enterpriseId: enterprise.enterpriseId,
    enterpriseName: enterprise.entName,
    accountName: enterprise.entName,
    licenseNo: '91530100MA6K3X2T5P',
    expireRange: '2016-05-18至长期',
    legalName: '赵永昌',
    certType: '身份证',
    certNo: '5301**********0015',
    certExpireRange: '2015-03-02至2035-03-02',
    officeAddress: '云南省昆明市官渡区物流路18号',
    openBankName: '云汇银行昆明支行',
    cardNo: enterprise.enterpriseId === '2001' ? '530899991010003456789' : '',
  };
}

/** The services that the payment pages call with their own HTTP client. */
export const cashierHandlers: Handlers = {
  [routeOf(cashierTable.pullCashierV2List)]: (call) =>
    channelsByBuyerType[billOf(call).buyerType].map((channel) => ({
      paymentBrandCode: channel.brand,
      paymentBrandName: channel.name,
      paymentBrandLogo: channel.logo,
      channelCode: channel.brand,
      channelTypeCode: channel.type,
      guidePlanld: planIdOf(channel), // sic
      guidePlanId: planIdOf(channel),
      activityDTOS: channel.promotions ?? [],
    })),
  [routeOf(cashierTable.queryCustomerPayVoucher)]: getPaymentOptions,
  [routeOf(cashierTable.atOncePayV2)]: pay,
  [routeOf(cashierTable.queryPayState)]: getPaymentState,

  // Returns the number of linked cards, so 0 means that the user still has to link one.
  [routeOf(cashierTable.hasSign)]: (call) => cardsOf(call, call.params.channelTypeCode).length,
  [routeOf(cashierTable.listBankCard)]: (call) =>
    cardsOf(call).map(({ cardNo, bankName, icon, channelTypeCode: code }) => ({
      cardNo,
      bankName,
      icon: createPictureUrl(call.sandboxUrl, icon),
      channelTypes: [{ channelType: { code } }],
    })),
  [routeOf(cashierTable.sendSignCode)]: startCardVerification,
  // The duplicate check covers one channel type, so the same card can be linked once for QUICK and
  // once for DIRECT.
  [routeOf(cashierTable.confirmSign)](call) {
    const card = verifyCard(call);
    if (cardsOf(call, card.channelTypeCode).some(({ cardNo }) => cardNo === card.cardNo)) refuse('该银行卡已绑定');
    cashierDataOf(call.data).cards.push(card);
  },
  [routeOf(cashierTable.deleteBankCard)](call) {
    requirePassword(call, call.params.md5Password);
    const cashierData = cashierDataOf(call.data);
    // Takes the first record with this number, and the next line removes just that object. If the
    // card is also linked for another channel type, that record stays. Without a match, nothing is
    // removed.
    const [deletedCard] = cardsOf(call).filter(({ cardNo }) => cardNo === call.params.cardNo);
    cashierData.cards = cashierData.cards.filter((card) => card !== deletedCard);
  },

  [routeOf(cashierTable.queryEnterpriseInfo)]: getEnterpriseInfo,
  // `void` discards the Set that add returns, so that it doesn't become the reply.
  [routeOf(cashierTable.openPayApply)]: ({ data, params, caller }) =>
    void (caller && cashierDataOf(data).onlinePaymentCompanyIds.add(params.buyerId ?? '')),

  [routeOf(cashierTable.isPayPwd)]: ({ data, caller }) => cashierDataOf(data).passwordHashes.has(caller.userId),
  [routeOf(cashierTable.checkPayPwd)]: ({ data, caller, params }) =>
    cashierDataOf(data).passwordHashes.get(caller.userId) === params.payPwd,
  [routeOf(cashierTable.queryCustInfoByUserId)]: ({ caller }) =>
    caller.isRealName
      ? { userId: caller.userId, name: caller.name, idNo: caller.citizenIdNumber }
      : refuse('您还没有实名认证'),
  [routeOf(cashierTable.setNewPayPwd)](call) {
    // Setting a first password needs no old one, so users who already have a password must use one
    // of the update handlers.
    if (cashierDataOf(call.data).passwordHashes.has(call.caller.userId)) refuse('您已设置过交易密码');
    setPassword(call, call.params.payPwd);
  },
  [routeOf(cashierTable.updateUserPayPwdV2)](call) {
    requirePassword(call, call.params.oldPayPwd);
    setPassword(call, call.params.newPayPwd);
  },
  [routeOf(cashierTable.checkCustInfo)]({ caller, params }) {
    if (caller.citizenIdNumber !== params.citizenIdNumber || caller.name !== params.name) refuse('身份信息不一致');
  },
  // Starts the reset of a forgotten password. The card must already be linked, unlike in
  // sendSignCode, which accepts new cards.
  [routeOf(cashierTable.sendBankCardCode)](call) {
    if (!cardsOf(call).some(({ cardNo }) => cardNo === call.params.cardNo)) refuse('银行卡号不正确');
    return startCardVerification(call);
  },
  // verifyCard refuses a wrong code, so the user is recorded only after a correct one. That record
  // permits the reset below.
  [routeOf(cashierTable.checkBankCard)]: (call) =>
    void (verifyCard(call) && cashierDataOf(call.data).verifiedCardOwnerIds.add(call.caller.userId)),
  [routeOf(cashierTable.updateUserPayPwdForForget)](call) {
    // `delete` returns true only if the record existed, and removes it at the same time. Each card
    // verification therefore permits a single reset.
    if (!cashierDataOf(call.data).verifiedCardOwnerIds.delete(call.caller.userId)) refuse('请先验证银行卡');
    setPassword(call, call.params.payPwd);
  },

  [routeOf(cashierTable.getAgreementList)]: () => [
    {
      title: '企业线上支付说明书',
      content:
        '<h3>一、服务内容</h3><p>企业开通线上支付后，可通过付款银行的网上银行支付平台订单。</p>' +
        '<h3>二、支付安全</h3><p>请妥善保管网银证书与口令，平台不会向您索取。</p>',
    },
  ],
};
