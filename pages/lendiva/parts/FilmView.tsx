import { onDemand } from '@/app/host/views/onDemand';
import type { FilmProps } from '@/common/viewers/Film';

export const FilmView = onDemand<FilmProps>(() => import('@/common/viewers/Film').then((file) => file.Film));
