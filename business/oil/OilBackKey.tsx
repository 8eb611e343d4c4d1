import { BackKey } from '@/common/header/BackKey';

/** The way back, beside the name of the enterprise's fuel service. */
export const OilBackKey = ({ onClick }: { onClick?: () => unknown }) => (
  <BackKey title="qvyhText" color="rgba(0,0,0,0.08)" onClick={onClick} />
);
