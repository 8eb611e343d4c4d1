/*
 * Answers requests about who belongs to which company: lookups of the caller's companies, joining
 * as driver or staff, decisions on applications, and the to-do lists built from them. The handlers
 * read and change one shared `data` store, which they receive through their `Call`. A driver
 * becomes a member at once, while a staff request first waits in `joinApplications` with
 * `auditState` 0, until a manager turns it into 1 (accepted, which adds the membership) or 3
 * (refused). Seeing and deciding applications both go through `getVisibleApplications`, and so
 * depend on `isManager`.
 */
import { lists } from '../app/api/tables/lists';

import {
  businessClientOf,
  type Enterprise,
  findPersonByMobile,
  type JoinApplication,
  leaveEnterprise,
  now,
} from './data';
import { assignFirstWaybill } from './driverSamples';
import { type Call, handlersFor, paginate, refuse, routeOf } from './handlers';

/**
 * Returns the companies in which the caller has this type of role. If `platform` is set, only those on this business
 * platform count.
 */
function getOwnEnterprises({ data, caller }: Call, type: string, platform = '') {
  const memberships = data.members.filter(
    (member) => member.userId === caller.userId && member.type === type && (!platform || member.platform === platform),
  );
  // Filtering the companies rather than mapping the memberships returns a company once, even if
  // several memberships match, and keeps the order of `data.enterprises`.
  return data.enterprises.filter((enterprise) =>
    memberships.some(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId),
  );
}

/**
 * Without an `entName`, the default '' lets every company through, as `includes('')` is true for
 * any string. Otherwise the text may occur anywhere in the name, and case matters.
 */
const filterByName = (enterprises: Enterprise[], { entName = '' }: Call['params']) =>
  enterprises.filter((enterprise) => enterprise.entName.includes(entName));

/**
 * Four handlers below share this function, so a change here alters all four answers. Staff
 * memberships on other platforms, such as 'cargoOwner', don't count.
 */
const listLogisticsEmployers = (call: Call) =>
  filterByName(getOwnEnterprises(call, 'qyyg', 'servicedesk'), call.params);

/** Returns 1 if the caller can join as staff, 2 if they have applied, 3 if they are a member. */
function staffStateOf({ data, caller }: Call, { enterpriseId }: Enterprise) {
  const matchesBothIds = (record: { userId: string; enterpriseId: string }) =>
    record.userId === caller.userId && record.enterpriseId === enterpriseId;
  if (data.members.some((member) => matchesBothIds(member) && member.type === 'qyyg')) return 3;
  // Only undecided applications count. After a refusal (`auditState` 3) the result is 1 again, so
  // `registerEnterpriseStaff` lets the user apply once more.
  return data.joinApplications.some((application) => matchesBothIds(application) && application.auditState === 0)
    ? 2
    : 1;
}

const createEnterpriseMapperForStaff = (call: Call) => (enterprise: Enterprise) => ({
  ...enterprise,
  state: staffStateOf(call, enterprise),
});

const createEnterpriseMapperForDriver = (call: Call) => {
  // Looked up once per request, not once per company. The codes differ from those for staff: 2
  // means already a driver there and 1 means not. There is no code for a pending request, because
  // `registerEnterpriseUser` adds drivers without approval.
  const driverEnterprises = getOwnEnterprises(call, 'qyyh');
  return ({ entName, ...enterprise }: Enterprise) => ({
    ...enterprise,
    enterpriseName: entName,
    state: driverEnterprises.some(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId) ? 2 : 1,
  });
};

function searchEnterprises({ data, params }: Call) {
  // A missing or blank name must stop here, as `filterByName` would otherwise return every company
  // for it.
  return params.entName?.trim() ? filterByName(data.enterprises, params) : [];
}

function getColleagueDetails({ data, params }: Call, type: string) {
  const person = findPersonByMobile(data, params.mobile);
  // If nobody has this mobile number, `person?.userId` is undefined and matches no member. The
  // result is then an empty company list and an empty name, not a refusal.
  const memberships = data.members.filter((member) => member.userId === person?.userId && member.type === type);
  const enterprises = data.enterprises.filter((enterprise) =>
    memberships.some(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId),
  );
  return { enterprises, name: person?.name ?? '', mobile: params.mobile ?? '' };
}

/**
 * The manager flag has to be on a membership in the company of the current call. Managing another
 * company gives no rights here.
 */
const isManager = ({ data, caller, enterprise: { enterpriseId } }: Call) =>
  data.members.some(
    (member) => member.userId === caller.userId && member.enterpriseId === enterpriseId && member.manager,
  );

/**
 * Returns the applications that the caller can see: those to the current company, if the caller manages its staff.
 */
const getVisibleApplications = (call: Call) =>
  isManager(call)
    ? call.data.joinApplications.filter((application) => application.enterpriseId === call.enterprise.enterpriseId)
    : [];

function reviewApplication(call: Call, auditState: 1 | 3) {
  const { data, caller, enterprise, params } = call;
  // Searching only the visible applications is also the permission check: for a caller who isn't a
  // manager the list is empty, so any id is refused as not found.
  const application = getVisibleApplications(call).find(({ id }) => id === params.id) ?? refuse('没有这条申请');
  // A decision is final. Without this check, accepting the same application twice would add a
  // second membership. `refuse` must not return, since the lines after it run without a further
  // check.
  if (application.auditState !== 0) refuse('该申请已处理');
  Object.assign(application, { auditState, auditName: caller.name });
  const { userId, enterpriseId } = application;
  // The new member takes over the platform of the company's first manager. The `!` holds because
  // an application is found above only if the caller manages this company, so at least one manager
  // exists.
  const { platform } = data.members.find((member) => member.enterpriseId === enterpriseId && member.manager)!;
  // Built even for a refusal, because `businessClientOf` needs its type and platform to address
  // the message. It is stored only if the application is accepted.
  const newMember = { userId, enterpriseId, type: 'qyyg', platform, manager: false };
  if (auditState === 1) data.members.push(newMember);
  data.sendMessage({
    userId,
    client: businessClientOf(newMember),
    groupCode: 'STAFF_APPLY',
    messageTitle: auditState === 1 ? '申请已通过' : '申请被拒绝',
    messageContent: `您加入${enterprise.entName}的申请${auditState === 1 ? '已通过' : '未通过'}。`,
    extra: {},
  });
}

function toTodo({ data, enterprise }: Call, application: JoinApplication) {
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

/**
 * The part of the `user` namespace about companies: the caller's own companies, joining one, and deciding on
 * applications.
 */
export const membershipHandlers = handlersFor('user', {
  userLogined(call) {
    // The session's values apply only if a parameter is undefined. An explicit empty `platform` is
    // kept and makes the lookup cover all platforms.
    const { type = call.session.type, platform = call.session.platform } = call.params;
    return filterByName(getOwnEnterprises(call, type, platform), call.params);
  },
  queryUserRoleType: ({ data, caller }) => data.members.filter(({ userId }) => userId === caller.userId),
  listDispatchEnterprise: (call) => filterByName(getOwnEnterprises(call, 'qyyh'), call.params),
  getLeaderEnterprise: listLogisticsEmployers,
  queryBusinessEnterprise: listLogisticsEmployers,
  queryDispatcherEnterprise: listLogisticsEmployers,
  queryAuthorityCodeEnterprise: listLogisticsEmployers,
  queryEnterpriseAdmin({ data, enterprise: { enterpriseId } }) {
    const admin = data.members.find((member) => member.enterpriseId === enterpriseId && member.manager);
    // A company without a manager leaves `admin` undefined, which matches no person and so ends in
    // the same refusal as a manager without a person record.
    const person = data.people.find(({ userId }) => userId === admin?.userId) ?? refuse('该企业没有管理员');
    return { userId: person.userId, mobile: person.wholeMobile, name: person.name };
  },
  quitEnterprise({ data, caller, params: { enterpriseId, type } }) {
    if (!leaveEnterprise(data, caller, enterpriseId, type)) refuse('您不在该企业中');
  },

  // Joining a company
  listEnterpriseByName: (call) => searchEnterprises(call).map(createEnterpriseMapperForStaff(call)),
  listEnterpriseByNameOnUser: (call) => searchEnterprises(call).map(createEnterpriseMapperForDriver(call)),
  listEnterpriseByMobile(call) {
    // The rest pattern leaves `name` and `mobile`, which go next to `list` in the answer. The
    // driver variant below returns the same data under other keys.
    const { enterprises, ...person } = getColleagueDetails(call, 'qyyg');
    return { list: enterprises.map(createEnterpriseMapperForStaff(call)), ...person };
  },
  listEnterpriseByMobileOnUser(call) {
    const { enterprises, name, mobile } = getColleagueDetails(call, 'qyyh');
    return { enterpriseInfos: enterprises.map(createEnterpriseMapperForDriver(call)), partnerName: name, mobile };
  },
  registerEnterpriseUser(call) {
    const { data, caller, params } = call;
    const { enterpriseId } =
      data.enterprises.find((enterprise) => enterprise.enterpriseId === params.enterpriseId) ?? refuse('没有这家企业');
    // Only driver memberships are compared, so someone on the company's staff can also join it as
    // a driver.
    const memberships = data.members.filter(({ userId, type }) => userId === caller.userId && type === 'qyyh');
    if (memberships.some((member) => member.enterpriseId === enterpriseId)) refuse('您已加入该企业');
    data.members.push({ userId: caller.userId, enterpriseId, type: 'qyyh', platform: 'servicedesk', manager: false });
    assignFirstWaybill(call, enterpriseId);
  },
  registerEnterpriseStaff(call) {
    const { data, caller, params } = call;
    const enterprise =
      data.enterprises.find((other) => other.enterpriseId === params.enterpriseId) ?? refuse('没有这家企业');
    const { enterpriseId } = enterprise;
    // Refuses both state 2 and state 3, so a user has at most one undecided application per
    // company through this handler.
    if (staffStateOf(call, enterprise) !== 1) refuse('您已申请或已加入该企业');
    const name = params.name || refuse('请输入真实姓名');
    const application = { userId: caller.userId, enterpriseId, name, createTime: now(), auditState: 0, auditName: '' };
    // New applications go to the front, so `pendingApplications[0]` in `listTodoGroup` names the
    // latest applicant added here.
    data.joinApplications.unshift({ ...application, id: data.nextId() });
    // Each manager gets a message of their own, addressed to the client that fits that manager's
    // membership.
    for (const manager of data.members.filter((member) => member.enterpriseId === enterpriseId && member.manager)) {
      data.sendMessage({
        userId: manager.userId,
        client: businessClientOf(manager),
        groupCode: 'STAFF_APPLY',
        messageTitle: '新成员申请',
        messageContent: `${name}申请加入${enterprise.entName}，请审批。`,
        extra: {},
      });
    }
  },

  // The company's to-dos
  listTodoGroup(call) {
    if (businessClientOf(call.session) !== 'enterprise') return [];
    const pendingApplications = getVisibleApplications(call).filter(({ auditState }) => auditState === 0);
    const { enterpriseId } = call.enterprise;
    // Unlike the applications, these reports are not limited to managers: every caller who gets
    // past the client check sees those of the current company with `auditStatus` 1.
    const reports = call.data.exceptionReports.filter(
      (report) => report.enterpriseId === enterpriseId && report.auditStatus === 1,
    );
    const applicationGroup = {
      groupCode: '4',
      groupName: '新成员申请',
      notReadCount: pendingApplications.length,
      lastMessageContent: pendingApplications.length
        ? `${pendingApplications[0].name}申请加入企业`
        : '暂无待审批的申请',
    };
    const exceptionGroup = {
      groupCode: 'YCCL',
      groupName: '异常预警',
      notReadCount: reports.length,
      lastMessageContent: reports.length ? `${reports[0].carNo} ${reports[0].abnormalType}` : '暂无待处理的异常',
    };
    // Other staff don't get the application group at all, rather than one with a count of 0.
    return isManager(call) ? [applicationGroup, exceptionGroup] : [exceptionGroup];
  },
  [routeOf(lists.message.pageTodo)](call) {
    const searchText = call.params.param ?? '';
    // '4' is the `groupCode` of the application group in `listTodoGroup`, so the two must stay
    // equal. Any other type gives an empty page. Decided applications are included here, while the
    // group's count covers only pending ones.
    const rows = call.params.todoType === '4' ? getVisibleApplications(call) : [];
    // The to-do is built before filtering because the applicant's mobile number comes from the
    // person record, not from the application. An empty search text matches every row.
    const matches = rows
      .map((application) => ({ application, todo: toTodo(call, application) }))
      .filter(({ application, todo }) => (application.name + JSON.parse(todo.content).mobile).includes(searchText));
    return paginate(
      matches.map(({ todo }) => todo),
      call.params,
    );
  },
  passApply: (call) => reviewApplication(call, 1),
  refuseApply: (call) => reviewApplication(call, 3),
});
