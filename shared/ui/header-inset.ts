import { createContext, use } from 'react';

/** Where content begins under a floating header; 0 where there is none. */
export const HeaderInsetContext = createContext(0);

export const useHeaderInset = () => use(HeaderInsetContext);
