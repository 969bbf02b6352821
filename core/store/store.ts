import { configureStore, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { changeLanguage } from '#/core/i18n/translate';
import type { AdminRecord, BasicSettings, LoginRecord } from './records';

const admin = createSlice({
  name: 'admin',
  initialState: {
    isLoggedIn: false,
    isAdminLogin: false,
    admin: null as AdminRecord | null,
    error: null as string | null,
  },
  reducers: {
    loginAdminSuccess: (_, { payload }: PayloadAction<AdminRecord>) => ({
      isLoggedIn: true,
      isAdminLogin: true,
      admin: payload,
      error: null,
    }),
    loginAdminFailure: (_, { payload }: PayloadAction<string>) => ({
      isLoggedIn: false,
      isAdminLogin: false,
      admin: null,
      error: payload,
    }),
    logoutAdminSuccess: part => ({ ...part, isLoggedIn: false, isAdminLogin: false, admin: null }),
  },
});

const user = createSlice({
  name: 'user',
  initialState: {
    isLoggedIn: false,
    isOtpSendSuccessfully: false,
    user: null as LoginRecord | null,
    error: null as string | null,
  },
  reducers: {
    loginSuccess: (part, { payload }: PayloadAction<LoginRecord>) => ({
      ...part,
      isLoggedIn: true,
      user: payload,
      error: null,
    }),
    loginFailure: (part, { payload }: PayloadAction<string>) => ({
      ...part,
      isLoggedIn: false,
      user: null,
      error: payload,
    }),
    logoutSuccess: part => ({ ...part, isLoggedIn: false, user: null }),
  },
});

const language = createSlice({
  name: 'language',
  initialState: { currentLanguage: 'en' },
  reducers: { chosen: (_, { payload }: PayloadAction<string>) => ({ currentLanguage: payload }) },
});

const loading = createSlice({
  name: 'loading',
  // `open` counts the calls on their way, so that the one that ends first doesn't uncover the screen for the others.
  initialState: { isLoading: false, open: 0 },
  reducers: {
    setLoading: (part, { payload }: PayloadAction<boolean>) => {
      const open = Math.max(0, part.open + (payload ? 1 : -1));
      return { isLoading: open > 0, open };
    },
  },
});

const basicUser = createSlice({
  name: 'basicUser',
  initialState: { basicData: null as BasicSettings | null },
  reducers: { setBasicData: (_, { payload }: PayloadAction<BasicSettings | null>) => ({ basicData: payload }) },
});

const toast = createSlice({
  name: 'toast',
  // `shown` tells a text that is shown again from the one on the screen.
  initialState: { message: null as string | null, shown: 0 },
  reducers: {
    showToast: (part, { payload }: PayloadAction<string | null | undefined>) => ({
      message: typeof payload === 'string' ? payload : null, // what the server sent may be anything
      shown: part.shown + 1,
    }),
    hideToast: part => ({ ...part, message: null }),
  },
});

const counter = createSlice({
  name: 'counter',
  initialState: { value: 0 },
  reducers: {
    increment: part => ({ value: part.value + 1 }),
    decrement: part => ({ value: Math.max(0, part.value - 1) }),
    setCartCount: (_, { payload }: PayloadAction<number>) => ({ value: payload }),
  },
});

export const store = configureStore({
  reducer: {
    admin: admin.reducer,
    user: user.reducer,
    language: language.reducer,
    loading: loading.reducer,
    basicUser: basicUser.reducer,
    toast: toast.reducer,
    counter: counter.reducer,
  },
});

export type State = ReturnType<typeof store.getState>;
type Dispatch = typeof store.dispatch;
type Step = (dispatch: Dispatch, getState: () => State) => void;

export const setLanguage =
  (code: string): Step =>
  dispatch => {
    dispatch(language.actions.chosen(code));
    changeLanguage(code);
  };

// Who signs in or out does it through `core/session`, which also keeps the device in step.
export const { loginSuccess, loginFailure, logoutSuccess } = user.actions;
export const { loginAdminSuccess, loginAdminFailure, logoutAdminSuccess } = admin.actions;
export const { setLoading } = loading.actions;
export const { setBasicData } = basicUser.actions;
export const { showToast, hideToast } = toast.actions;
export const { increment, decrement, setCartCount } = counter.actions;
