export { CheckTheReceipt } from './CheckTheReceipt';
export { ModifyFreight } from './ModifyFreight';
export { TrandsportOrderDetail } from './TrandsportOrderDetail';
export { TransportOrderMain } from './TransportOrderMain';
export { TransportReview } from './TransportReview';
export { TransportReviewEdit } from './TransportReviewEdit';
export { TransportUpdate } from './TransportUpdate';
