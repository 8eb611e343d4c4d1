import { BackButton } from '@/common/header/BackButton';

/** The back button, with the name of the platform's fuel service (Velmor油惠) next to it. */
export const OilBackButton = ({ onClick }: { onClick?: () => unknown }) => (
  <BackButton title="qvyhText" color="rgba(0,0,0,0.08)" onClick={onClick} />
);
