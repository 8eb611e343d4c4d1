/**
 * How a vehicle belongs to a company (`carCooperationType`): 1 = the company owns it, 2 = it is only on file, 3 = it is
 * franchised: a partner owns it, and carries cargo for the company. Other vehicles have no label.
 */
export const ownershipLabels: Record<string, string | undefined> = { 1: '自营', 2: '建档', 3: '加盟' };
