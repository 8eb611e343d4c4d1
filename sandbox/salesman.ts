import { handlersFor } from './handlers';

export const salesmanHandlers = handlersFor('salesman', {
  /** The caller's permission codes in one of their companies. */
  getEnterpriseAppAuth({ data, caller, params: { enterpriseId } }) {
    const isStaff = data.members.some(
      (member) => member.userId === caller.userId && member.enterpriseId === enterpriseId && member.type === 'qyyg',
    );
    return isStaff ? ['logistics_manager', 'logistics_publisher', 'dispatcher'] : [];
  },
});
