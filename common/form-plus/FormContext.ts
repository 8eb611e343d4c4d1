import { createContext } from 'react';

/** What a form gives its rows. */
export const FormContext = createContext<{ labelWidth?: number }>({});
