import { createContext } from 'react';

/** What a form passes to its rows. */
export const FormContext = createContext<{ labelWidth?: number }>({});
