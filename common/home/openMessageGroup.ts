import { goTo } from '@/app/navigation';

/** A message group opens by its code: member applications, waybill exceptions, or a list of messages. */
export function openMessageGroup(groupCode = '') {
  if (groupCode === '4') goTo('ToDoCenterList', { groupCode });
  else if (groupCode === 'YCCL') goTo('ToDoCenterProblemList');
  else goTo('MessageCenterList', { groupCode });
}
