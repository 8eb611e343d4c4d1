import { createContext } from 'react';

/** The settings that a form passes to its rows. */
export const FormContext = createContext<{ labelWidth?: number }>({});
