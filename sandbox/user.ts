import { randomUUID } from 'node:crypto';

import { smsCode } from './accounts';
import { answers, type Call, page, refuse } from './answers';
import { type Application, clientOf, type Data, type Enterprise, leaveEnterprise, now, type Person } from './data';
import { webPage } from './webPages';

const masked = (mobile: string) => mobile.replace(/^(\d{3})\d{4}/, '$1****');

const personByMobile = (data: Data, mobile?: string) => data.people.find((person) => person.wholeMobile === mobile);

function checkCode({ code }: Call['params']) {
  if (code !== smsCode) refuse('验证码错误');
}

function checkMobile(mobile = '') {
  return /^1[3-9]\d{9}$/.test(mobile) ? mobile : refuse('手机号格式不正确');
}

/** The token of a new session. A number that nobody has yet gets its account here. */
function logIn(data: Data, mobile: string): string {
  let person = personByMobile(data, mobile);
  if (!person) {
    const empty = { password: '', name: '', nickName: '', avatarId: '', sex: '', citizenIdNumber: '', unionId: '' };
    person = { ...empty, userId: data.nextId(), wholeMobile: mobile, isRealName: false, driverState: 0 };
    data.people.push(person);
  }
  const token = randomUUID();
  data.sessions.push({ token, userId: person.userId, type: '', platform: '' });
  return token;
}

function endSessions(data: Data, ended: (session: Data['sessions'][number]) => boolean) {
  data.sessions = data.sessions.filter((session) => !ended(session));
}

/** The caller's enterprises on one side, and on one of its platforms when that is named. */
function myEnterprises({ data, me }: Call, type: string, platform = '') {
  const mine = data.members.filter(
    (member) => member.userId === me.userId && member.type === type && (!platform || member.platform === platform),
  );
  return data.enterprises.filter((one) => mine.some(({ enterpriseId }) => enterpriseId === one.enterpriseId));
}

const named = (enterprises: Enterprise[], { entName = '' }: Call['params']) =>
  enterprises.filter((one) => one.entName.includes(entName));

const myCompanies = (call: Call) => named(myEnterprises(call, 'qyyg', 'servicedesk'), call.params);

/** 1 the caller may join as staff, 2 has applied, 3 is a member. */
function staffState({ data, me }: Call, { enterpriseId }: Enterprise) {
  const isMine = (one: { userId: string; enterpriseId: string }) =>
    one.userId === me.userId && one.enterpriseId === enterpriseId;
  if (data.members.some((member) => isMine(member) && member.type === 'qyyg')) return 3;
  return data.applications.some((application) => isMine(application) && application.auditState === 0) ? 2 : 1;
}

const staffRow = (call: Call) => (one: Enterprise) => ({ ...one, state: staffState(call, one) });

const driverRow = (call: Call) => {
  const mine = myEnterprises(call, 'qyyh');
  return ({ entName, ...one }: Enterprise) => ({
    ...one,
    enterpriseName: entName,
    state: mine.some(({ enterpriseId }) => enterpriseId === one.enterpriseId) ? 2 : 1,
  });
};

function enterprisesNamed({ data, params }: Call) {
  return params.entName?.trim() ? named(data.enterprises, params) : [];
}

function colleague({ data, params }: Call, type: string) {
  const person = personByMobile(data, params.mobile);
  const theirs = data.members.filter((member) => member.userId === person?.userId && member.type === type);
  const found = data.enterprises.filter((one) => theirs.some(({ enterpriseId }) => enterpriseId === one.enterpriseId));
  return { found, name: person?.name ?? '', mobile: params.mobile ?? '' };
}

const isManager = ({ data, me, enterprise: { enterpriseId } }: Call) =>
  data.members.some((one) => one.userId === me.userId && one.enterpriseId === enterpriseId && one.manager);

/** Applications that the caller may decide on: those to the current enterprise, for who manages its staff. */
const applicationsToMe = (call: Call) =>
  isManager(call) ? call.data.applications.filter((one) => one.enterpriseId === call.enterprise.enterpriseId) : [];

function decide(call: Call, auditState: 1 | 3) {
  const { data, me, enterprise, params } = call;
  const application = applicationsToMe(call).find(({ id }) => id === params.id) ?? refuse('没有这条申请');
  if (application.auditState !== 0) refuse('该申请已处理');
  Object.assign(application, { auditState, auditName: me.name });
  const { userId, enterpriseId } = application;
  const { platform } = data.members.find((member) => member.enterpriseId === enterpriseId && member.manager)!;
  const joined = { userId, enterpriseId, type: 'qyyg', platform, manager: false };
  if (auditState === 1) data.members.push(joined);
  data.push({
    userId,
    client: clientOf(joined),
    groupCode: 'STAFF_APPLY',
    messageTitle: auditState === 1 ? '申请已通过' : '申请被拒绝',
    messageContent: `您加入${enterprise.entName}的申请${auditState === 1 ? '已通过' : '未通过'}。`,
    extra: {},
  });
}

function applicationView({ data, enterprise }: Call, application: Application) {
  const applicant = data.people.find(({ userId }) => userId === application.userId);
  return {
    id: application.id,
    dealId: application.id,
    todoState: application.auditState === 0 ? 0 : 1,
    createTime: application.createTime,
    content: JSON.stringify({
      entName: enterprise.entName,
      userNickName: application.name,
      mobile: applicant?.wholeMobile ?? '',
      auditName: application.auditName,
      auditState: application.auditState,
    }),
  };
}

/** Values of the platform's configuration that the app reads by code. */
function configValue(origin: string, code: string) {
  const values: Record<string, string> = {
    qvappkfdh: '400-000-0871',
    ykktzx: '400-000-0872',
    cnpc_service_mobile: '400-000-0873',
    kjgskfdh: '400-000-0874',
    forgot_pwd_h5: webPage(origin, '找回密码'),
    reset_pwd_h5: webPage(origin, '修改登录密码'),
    userCancel: webPage(origin, '注销账户'),
    enterpriseHome_h5: webPage(origin, '企业管理'),
    staffList_h5: webPage(origin, '员工管理'),
    carVideoUrl: webPage(origin, '车辆视频'),
  };
  return { code, keys: values[code] ?? refuse(`没有配置${code}`) };
}

/** What a person still has to prove before a scene of the app opens. */
function certification({ data, me, params }: Call) {
  const done: Record<string, boolean> = {
    entCheck: data.members.some(({ userId, type }) => userId === me.userId && type === 'qyyh'),
    selfCheck: me.isRealName,
    driverCheck: me.driverState === 2,
    carCheck: data.cars.some(({ driverIds }) => driverIds.includes(me.userId)),
  };
  if (params.sceneCode === 'driver') delete done.carCheck;
  const steps = Object.keys(done).map((checkCode) => ({ checkCode }));
  return { all_process: steps, need_do: steps.filter(({ checkCode }) => !done[checkCode]) };
}

const personView = ({ password: _, driverState, dispatch, ...person }: Person) => ({
  ...person,
  mobile: masked(person.wholeMobile),
});

export const user = answers('user', {
  // Logging in and out
  requireSmsCode: ({ params }) => void checkMobile(params.mobile),
  chekeCode({ data, params }) {
    checkCode(params);
    data.provenMobiles.add(checkMobile(params.mobile));
  },
  smsLogin({ data, params }) {
    const mobile = checkMobile(params.mobile);
    checkCode(params);
    return logIn(data, mobile);
  },
  loginPwd({ data, params }) {
    const person = personByMobile(data, params.mobile);
    if (!person?.password || person.password !== params.loginPwd) refuse('手机号或密码错误');
    return logIn(data, person.wholeMobile);
  },
  mobileLogin: () => refuse('沙盒没有连接运营商，请使用验证码登录'),
  logout: ({ data, session }) => endSessions(data, ({ token }) => token === session.token),

  // WeChat: the authorisation code stands for the account
  getUnionID: ({ params }) => ({ unionId: `union-${params.code}` }),
  weixinLoginByCode({ data, params }) {
    const person = data.people.find(({ unionId }) => unionId === `union-${params.wxCode}`);
    return person ? logIn(data, person.wholeMobile) : null;
  },
  weixinRegister({ data, params }) {
    const mobile = checkMobile(params.mobile);
    checkCode(params);
    const token = logIn(data, mobile);
    personByMobile(data, mobile)!.unionId = params.unionId ?? '';
    return token;
  },
  chekeWxBymobile: ({ data, params }) => Boolean(personByMobile(data, params.mobile)?.unionId),
  bindWeixin: ({ me, params }) => void (me.unionId = params.unionId || refuse('缺少微信账号')),
  unbindWeChat: ({ me }) => void (me.unionId = ''),

  // The account
  getUserInfo: ({ me }) => personView(me),
  updateNickName: ({ me, params }) => void (me.nickName = params.nickName || refuse('请输入昵称')),
  updateHead: ({ me, params }) => void (me.avatarId = params.avatarId || refuse('请选择头像')),
  updateLoginPwd: ({ me, params }) => void (me.password = params.password || refuse('请输入密码')),
  rebuildPwd({ data, params: { mobile = '', password } }) {
    const person = personByMobile(data, mobile) ?? refuse('该手机号未注册');
    if (!data.provenMobiles.delete(mobile)) refuse('请先验证手机号');
    person.password = password || refuse('请输入密码');
  },
  changePhoneCheckPhone({ data, params }) {
    const holder = personByMobile(data, checkMobile(params.mobile));
    if (!holder) return 0;
    return holder.isRealName ? 2 : 1;
  },
  changePhoneSMSCode: ({ me, params }) => void (me && checkMobile(params.mobile)),
  changePhoneChange({ data, me, params }) {
    const mobile = checkMobile(params.mobile);
    checkCode(params);
    const holder = personByMobile(data, mobile);
    if (holder?.isRealName) refuse('该号码已绑定其他实名用户');
    if (holder) holder.wholeMobile = '';
    me.wholeMobile = mobile;
  },
  verificationLogout({ data, me }) {
    const leads = data.members.some(({ userId, manager }) => userId === me.userId && manager);
    return { isLogout: !leads, reason: leads ? '您是企业的授权代表，请先转让授权代表或解散企业' : '' };
  },
  sendLogoutVerificationCode: ({ me }) => void me,
  logoutUser({ data, me, params }) {
    checkCode(params);
    const isGone = ({ userId }: { userId: string }) => userId === me.userId;
    data.people = data.people.filter((person) => !isGone(person));
    data.members = data.members.filter((member) => !isGone(member));
    endSessions(data, isGone);
  },
  insertUserDeviceInfo: () => null,
  addUserFeedback: ({ data, me, body }) => void data.feedback.push({ userId: me.userId, ...(body as object) }),

  // Agreements
  addUserDeal({ data, me, body }) {
    const signed = body as { dealCode: string; versionNum: string }[];
    data.deals.push(...signed.map(({ dealCode, versionNum }) => ({ userId: me.userId, dealCode, versionNum })));
  },
  getUserDeal: ({ data, me, params }) =>
    data.deals.some(({ userId, dealCode }) => userId === me.userId && dealCode === params.dealCode),
  checkUserDeal({ data, params }) {
    const person = personByMobile(data, params.mobile);
    return data.deals.filter(({ userId }) => userId === person?.userId);
  },

  // Certification
  getUserAuthInBusiness: ({ me }) => [
    { validateCode: 'REAL_NAME_AUTHENTICATION', state: me.isRealName ? 1 : 2 },
    { validateCode: 'DRIVER_AUTHENTICATION', state: me.driverState === 2 ? 1 : 2 },
  ],
  certificatUser: ({ me }) => void (me.isRealName = true),
  businessPrepareFromScene: certification,
  getSupplyCarDistribution: ({ me }) => ({ status: me.dispatch ?? null }),
  saveSupplyCarDistribution: ({ me, params }) => void (me.dispatch = Number(params.status)),

  // The caller's enterprises
  userLogined(call) {
    const { type = call.session.type, platform = call.session.platform } = call.params;
    return named(myEnterprises(call, type, platform), call.params);
  },
  queryUserRoleType: ({ data, me }) => data.members.filter(({ userId }) => userId === me.userId),
  listDispatchEnterprise: (call) => named(myEnterprises(call, 'qyyh'), call.params),
  getLeaderEnterprise: myCompanies,
  queryBusinessEnterprise: myCompanies,
  queryDispatcherEnterprise: myCompanies,
  queryAuthorityCodeEnterprise: myCompanies,
  queryEnterpriseAdmin({ data, enterprise: { enterpriseId } }) {
    const admin = data.members.find((member) => member.enterpriseId === enterpriseId && member.manager);
    const person = data.people.find(({ userId }) => userId === admin?.userId) ?? refuse('该企业没有管理员');
    return { userId: person.userId, mobile: person.wholeMobile, name: person.name };
  },
  quitEnterprise({ data, me, params: { enterpriseId, type } }) {
    if (!leaveEnterprise(data, me, enterpriseId, type)) refuse('您不在该企业中');
  },

  // Joining one
  listEnterpriseByName: (call) => enterprisesNamed(call).map(staffRow(call)),
  listEnterpriseByNameOnUser: (call) => enterprisesNamed(call).map(driverRow(call)),
  listEnterpriseByMobile(call) {
    const { found, ...person } = colleague(call, 'qyyg');
    return { list: found.map(staffRow(call)), ...person };
  },
  listEnterpriseByMobileOnUser(call) {
    const { found, name, mobile } = colleague(call, 'qyyh');
    return { enterpriseInfos: found.map(driverRow(call)), partnerName: name, mobile };
  },
  registerEnterpriseUser(call) {
    const { data, me, params } = call;
    const { enterpriseId } =
      data.enterprises.find((one) => one.enterpriseId === params.enterpriseId) ?? refuse('没有这家企业');
    const mine = data.members.filter(({ userId, type }) => userId === me.userId && type === 'qyyh');
    if (mine.some((member) => member.enterpriseId === enterpriseId)) refuse('您已加入该企业');
    data.members.push({ userId: me.userId, enterpriseId, type: 'qyyh', platform: 'servicedesk', manager: false });
  },
  registerEnterpriseStaff(call) {
    const { data, me, params } = call;
    const enterprise =
      data.enterprises.find((one) => one.enterpriseId === params.enterpriseId) ?? refuse('没有这家企业');
    const { enterpriseId } = enterprise;
    if (staffState(call, enterprise) !== 1) refuse('您已申请或已加入该企业');
    const name = params.name || refuse('请输入真实姓名');
    const application = { userId: me.userId, enterpriseId, name, createTime: now(), auditState: 0, auditName: '' };
    data.applications.unshift({ ...application, id: data.nextId() });
    for (const manager of data.members.filter((member) => member.enterpriseId === enterpriseId && member.manager)) {
      data.push({
        userId: manager.userId,
        client: clientOf(manager),
        groupCode: 'STAFF_APPLY',
        messageTitle: '新成员申请',
        messageContent: `${name}申请加入${enterprise.entName}，请审批。`,
        extra: {},
      });
    }
  },

  // To-dos of the enterprise
  listTodoGroup(call) {
    if (clientOf(call.session) !== 'enterprise') return [];
    const waiting = applicationsToMe(call).filter(({ auditState }) => auditState === 0);
    const { enterpriseId } = call.enterprise;
    const reports = call.data.reports.filter((one) => one.enterpriseId === enterpriseId && one.auditStatus === 1);
    const applications = {
      groupCode: '4',
      groupName: '新成员申请',
      notReadCount: waiting.length,
      lastMessageContent: waiting.length ? `${waiting[0].name}申请加入企业` : '暂无待审批的申请',
    };
    const exceptions = {
      groupCode: 'YCCL',
      groupName: '异常预警',
      notReadCount: reports.length,
      lastMessageContent: reports.length ? `${reports[0].carNo} ${reports[0].abnormalType}` : '暂无待处理的异常',
    };
    return isManager(call) ? [applications, exceptions] : [exceptions];
  },
  'GET user-app-api/api/v1/todo/pageTodo'(call) {
    const word = call.params.param ?? '';
    const rows = call.params.todoType === '4' ? applicationsToMe(call) : [];
    const found = rows
      .map((application) => ({ application, view: applicationView(call, application) }))
      .filter(({ application, view }) => (application.name + JSON.parse(view.content).mobile).includes(word));
    return page(
      found.map(({ view }) => view),
      call.params,
    );
  },
  passApply: (call) => decide(call, 1),
  refuseApply: (call) => decide(call, 3),

  // Configuration
  getConfigValue: ({ origin, params: { code = '', codes } }) =>
    codes ? codes.split(',').map((one) => configValue(origin, one)) : configValue(origin, code),
  getOperation: () =>
    [
      'wechatLogin',
      'onpassLogin',
      'insurance_qvapp_home',
      'financial_qvapp_home',
      'FactoringPaymentVoucher',
      'FactoringBillManger',
    ].map((code) => ({ code, state: 1 })),
});
