import { BackButton } from '@/common/header/BackButton';

/** The way back, beside the name of the enterprise's fuel service. */
export const OilBackButton = ({ onClick }: { onClick?: () => unknown }) => (
  <BackButton title="qvyhText" color="rgba(0,0,0,0.08)" onClick={onClick} />
);
