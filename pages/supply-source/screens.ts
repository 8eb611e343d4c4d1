export { SupplySharingFeedBack } from './SupplySharingFeedBack';
export { SupplySharingMain } from './SupplySharingMain';
export { SupplySharingRushOrder } from './SupplySharingRushOrder';
export { SupplySharingSourceDetail } from './SupplySharingSourceDetail';
