/*
 * Answers with the caller's role in a requested company and with fixed version details.
 */
import { type Member } from './data';
import { handlersFor, refuse } from './handlers';

export const homeHandlers = handlersFor('home', {
  /** The caller's role in a company: 0 = manager, 2 = staff. */
  getMember({ data, caller, params }) {
    // Both ids must match, or the role could come from another person or company. Without a match,
    // the request is refused.
    const isRequestedMember = (candidate: Member) =>
      candidate.userId === caller.userId && candidate.enterpriseId === params.enterpriseId;
    const member = data.members.find(isRequestedMember) ?? refuse('您不在该企业中');
    return { type: member.manager ? { code: 0, name: '管理员' } : { code: 2, name: '员工' } };
  },
  checkVersion: () => ({ versionNum: '1', versionName: '1.0.0', appFileId: '', deployNote: '', mustUpdate: 0 }),
});
