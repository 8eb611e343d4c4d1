export { MessageCenter } from './MessageCenter';
export { MessageCenterList } from './MessageCenterList';
export { ToDoCenterList } from './ToDoCenterList';
export { ToDoCenterProblemDetail } from './ToDoCenterProblemDetail';
export { ToDoCenterProblemList } from './ToDoCenterProblemList';
