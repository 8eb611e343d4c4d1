/*
 * Manages accounts: login by code, password or WeChat, changes to profile, number and password,
 * agreements, certification and configuration lookups. The handlers share the `data` object, which
 * holds people, sessions, verified numbers and accepted agreements. Successful logins end in
 * `logIn`, which finds or creates the person, records a session and returns its token. Resetting a
 * password takes two calls in order, `chekeCode` and then `rebuildPwd`. Failed checks end in
 * `refuse`, which doesn't return to the handler.
 */
import { randomUUID } from 'node:crypto';

import { smsCode } from './accounts';
import { type Data, findPersonByMobile, type Person } from './data';
import { idCardHolder } from './fleetDrivers';
import { type Call, handlersFor, refuse } from './handlers';
import { createWebPageUrl } from './webPages';

/**
 * Keeps the first three digits and whatever follows the seventh. Text that doesn't start with
 * seven digits is returned unchanged, including the empty number that `changePhoneChange` can
 * leave behind.
 */
const maskMobile = (mobile: string) => mobile.replace(/^(\d{3})\d{4}/, '$1****');

function requireCorrectCode({ code }: Call['params']) {
  if (code !== smsCode) refuse('验证码错误');
}

/**
 * Returns the number, so a check can stand where the value is used. It accepts 11 digits starting
 * with 13 to 19; a missing number counts as empty and is refused.
 */
function requireValidMobile(mobile = '') {
  return /^1[3-9]\d{9}$/.test(mobile) ? mobile : refuse('手机号格式不正确');
}

/** Starts a session and returns its token. Creates an account for a new mobile number. */
function logIn(data: Data, mobile: string): string {
  let person = findPersonByMobile(data, mobile);
  if (!person) {
    const emptyFields = {
      password: '',
      name: '',
      nickName: '',
      avatarId: '',
      sex: '',
      citizenIdNumber: '',
      unionId: '',
    };
    person = { ...emptyFields, userId: data.nextId(), wholeMobile: mobile, isRealName: false, certificationState: 0 };
    data.people.push(person);
  }
  // Earlier sessions of the same person are kept, so several tokens can be valid side by side.
  const token = randomUUID();
  data.sessions.push({ token, userId: person.userId, type: '', platform: '' });
  return token;
}

/**
 * Puts a new array in place of the old one. Code that needs the current sessions must read
 * `data.sessions` again and not hold on to the array.
 */
function endSessions(data: Data, isMatch: (session: Data['sessions'][number]) => boolean) {
  data.sessions = data.sessions.filter((session) => !isMatch(session));
}

/** Returns an entry of the platform's configuration, which the app reads by code. */
function findConfigEntry(sandboxUrl: string, code: string) {
  // Built on each call because the page addresses depend on `sandboxUrl`. Values are strings,
  // which is why the text settings are serialised as JSON.
  const configValues: Record<string, string> = {
    qvappkfdh: '400-000-0871',
    ykktzx: '400-000-0872',
    cnpc_service_mobile: '400-000-0873',
    kjgskfdh: '400-000-0874',
    forgot_pwd_h5: createWebPageUrl(sandboxUrl, '找回密码'),
    reset_pwd_h5: createWebPageUrl(sandboxUrl, '修改登录密码'),
    userCancel: createWebPageUrl(sandboxUrl, '注销账户'),
    enterpriseHome_h5: createWebPageUrl(sandboxUrl, '企业管理'),
    staffList_h5: createWebPageUrl(sandboxUrl, '员工管理'),
    carVideoUrl: createWebPageUrl(sandboxUrl, '车辆视频'),
    lvq_text_config: JSON.stringify({
      agencyCompanyName: '滇池商业保理',
      yearRateText: '年化利率7.2%起',
      lastDescription: '，按日计息，分期还款',
    }),
  };
  // The value is returned under `keys`, next to the code that was asked for. An unknown code is
  // refused, and in a request for several codes this fails the whole request.
  return { code, keys: configValues[code] ?? refuse(`没有配置${code}`) };
}

/**
 * Leaves out the password and the two certification fields, and repeats the user id as `custId`.
 * New fields of `Person` reach the reply automatically unless they are removed here.
 */
const toPersonReply = ({ password: _, certificationState, wasCertified: __, ...person }: Person) => ({
  ...person,
  custId: person.userId,
  mobile: maskMobile(person.wholeMobile),
});

export const userHandlers = handlersFor('user', {
  // Logging in and out
  requireSmsCode: ({ params }) => void requireValidMobile(params.mobile),
  // Remembers the number as verified, which `rebuildPwd` requires. The code is checked first, so a
  // wrong one leaves nothing behind.
  chekeCode({ data, params }) {
    requireCorrectCode(params);
    data.verifiedMobiles.add(requireValidMobile(params.mobile));
  },
  // Both checks must come before `logIn`, because that creates an account for any number it
  // doesn't know.
  smsLogin({ data, params }) {
    const mobile = requireValidMobile(params.mobile);
    requireCorrectCode(params);
    return logIn(data, mobile);
  },
  loginPwd({ data, params }) {
    const person = findPersonByMobile(data, params.mobile);
    // An account created by a code login has an empty password. The first condition refuses it, as
    // an empty entry would otherwise match.
    if (!person?.password || person.password !== params.loginPwd) refuse('手机号或密码错误');
    return logIn(data, person.wholeMobile);
  },
  mobileLogin: () => refuse('沙盒没有连接运营商，请使用验证码登录'),
  // Ends only the session that made the request; the person's other sessions continue.
  logout: ({ data, session }) => endSessions(data, ({ token }) => token === session.token),

  // WeChat: the authorisation code identifies the account
  getUnionID: ({ params }) => ({ unionId: `union-${params.code}` }),
  // Returns null instead of refusing if no account carries this WeChat id. The `union-` prefix
  // must be the same as in the handlers that store or return the id; it also keeps accounts with
  // an empty `unionId` from matching.
  weixinLoginByCode({ data, params }) {
    const person = data.people.find(({ unionId }) => unionId === `union-${params.wxCode}`);
    return person ? logIn(data, person.wholeMobile) : null;
  },
  // Logging in first guarantees that the person exists when the id is stored. For a number that
  // already has an account, the id replaces the one it had.
  weixinRegister({ data, params }) {
    const mobile = requireValidMobile(params.mobile);
    requireCorrectCode(params);
    const token = logIn(data, mobile);
    findPersonByMobile(data, mobile)!.unionId = params.unionId ?? '';
    return token;
  },
  chekeWxBymobile: ({ data, params }) => Boolean(findPersonByMobile(data, params.mobile)?.unionId),
  // The parameter is called `unionId`, but contains the authorisation code.
  bindWeixin: ({ caller, params }) => void (caller.unionId = `union-${params.unionId || refuse('缺少微信账号')}`),
  unbindWeChat: ({ caller }) => void (caller.unionId = ''),

  // The account
  getUserInfo: ({ caller }) => toPersonReply(caller),
  // `refuse` runs before the assignment takes place, so an empty entry leaves the old name. The
  // avatar and password handlers below work in the same way.
  updateNickName: ({ caller, params }) => void (caller.nickName = params.nickName || refuse('请输入昵称')),
  updateHead: ({ caller, params }) => void (caller.avatarId = params.avatarId || refuse('请选择头像')),
  updateLoginPwd: ({ caller, params }) => void (caller.password = params.password || refuse('请输入密码')),
  rebuildPwd({ data, params: { mobile = '', password } }) {
    const person = findPersonByMobile(data, mobile) ?? refuse('该手机号未注册');
    // `delete` returns false if the number wasn't verified, and otherwise uses the verification
    // up. That happens before the new password is looked at, so after an empty password the number
    // must be verified again.
    if (!data.verifiedMobiles.delete(mobile)) refuse('请先验证手机号');
    person.password = password || refuse('请输入密码');
  },
  // Returns 0 if the number is free, 1 if an account without a real name holds it and 2 if the
  // holder has one. `changePhoneChange` follows the same division: it takes the number over in the
  // second case and refuses in the third.
  changePhoneCheckPhone({ data, params }) {
    const holder = findPersonByMobile(data, requireValidMobile(params.mobile));
    if (!holder) return 0;
    return holder.isRealName ? 2 : 1;
  },
  changePhoneSMSCode: ({ caller, params }) => void (caller && requireValidMobile(params.mobile)),
  changePhoneChange({ data, caller, params }) {
    const mobile = requireValidMobile(params.mobile);
    requireCorrectCode(params);
    const holder = findPersonByMobile(data, mobile);
    if (holder?.isRealName) refuse('该号码已绑定其他实名用户');
    // The previous holder keeps the account but loses the number. Clearing must come before
    // assigning: if the caller is the holder, the reverse order would leave the caller without a
    // number.
    if (holder) holder.wholeMobile = '';
    caller.wholeMobile = mobile;
  },
  verificationLogout({ data, caller }) {
    const isManager = data.members.some(({ userId, manager }) => userId === caller.userId && manager);
    return { isLogout: !isManager, reason: isManager ? '您是企业的授权代表，请先转让授权代表或解散企业' : '' };
  },
  sendLogoutVerificationCode: ({ caller }) => void caller,
  logoutUser({ data, caller, params }) {
    requireCorrectCode(params);
    // Needs nothing but a `userId`, so the same test works for people, members and sessions. Those
    // three lists are cleared of the caller; other records, such as feedback and waybills, stay.
    const isCaller = ({ userId }: { userId: string }) => userId === caller.userId;
    data.people = data.people.filter((person) => !isCaller(person));
    data.members = data.members.filter((member) => !isCaller(member));
    endSessions(data, isCaller);
  },
  insertUserDeviceInfo: () => null,
  addUserFeedback: ({ data, caller, body }) => void data.feedback.push({ userId: caller.userId, ...(body as object) }),

  // Agreements
  addUserDeal({ data, caller, body }) {
    // The body is a list, so several agreements can be accepted at once. Repeated acceptance adds
    // another entry, which `getUserDeal` tolerates because it looks for any match and ignores the
    // version.
    const agreements = body as { dealCode: string; versionNum: string }[];
    data.acceptedAgreements.push(
      ...agreements.map(({ dealCode, versionNum }) => ({ userId: caller.userId, dealCode, versionNum })),
    );
  },
  getUserDeal: ({ data, caller, params }) =>
    data.acceptedAgreements.some(({ userId, dealCode }) => userId === caller.userId && dealCode === params.dealCode),
  // A number without an account gives an empty list, as no entry has an undefined user id.
  checkUserDeal({ data, params }) {
    const person = findPersonByMobile(data, params.mobile);
    return data.acceptedAgreements.filter(({ userId }) => userId === person?.userId);
  },

  // Certification
  getUserAuthInBusiness: ({ caller }) => [
    { validateCode: 'REAL_NAME_AUTHENTICATION', state: caller.isRealName ? 1 : 2 },
    { validateCode: 'DRIVER_AUTHENTICATION', state: caller.certificationState === 2 ? 1 : 2 },
  ],
  certificatUser({ data, caller }) {
    caller.isRealName = true;
    // A person who already has a name is marked as verified and keeps the name; the waybills
    // aren't touched either.
    if (caller.name) return;
    // A new account gets the name on the ID card. Waybills that the user already has are updated, too.
    Object.assign(caller, idCardHolder);
    for (const waybill of data.waybills) if (waybill.driverId === caller.userId) waybill.driverName = caller.name;
  },
  ocrFace: ({ caller, params }) => void ((caller && params.image) || refuse('未检测到人脸，请重试')),
  getSupplyCarDistribution: ({ data, caller }) => ({ status: data.queuedDriverIds.includes(caller.userId) ? 1 : 2 }),
  // The id is removed before it may be added, so a driver is never queued twice, and joining again
  // moves the driver to the end. Any status other than '1' leaves the queue.
  saveSupplyCarDistribution({ data, caller: { userId }, params }) {
    const otherIds = data.queuedDriverIds.filter((id) => id !== userId);
    data.queuedDriverIds = params.status === '1' ? [...otherIds, userId] : otherIds;
  },

  // Configuration
  getConfigValue: ({ sandboxUrl, params: { code = '', codes } }) =>
    codes
      ? codes.split(',').map((singleCode) => findConfigEntry(sandboxUrl, singleCode))
      : findConfigEntry(sandboxUrl, code),
  getOperation: () =>
    [
      'wechatLogin',
      'onpassLogin',
      'insurance_qvapp_home',
      'financial_qvapp_home',
      'FactoringPaymentVoucher',
      'FactoringBillManger',
      'homeInsurance',
    ].map((code) => ({ code, state: 1 })),
});
