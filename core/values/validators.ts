// Each answers for a text alone; the message for a text that fails belongs to the form.

export const EmailVerification = (text: string) => text === '' || /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

export const PasswordVerification = (text: string) =>
  text === '' || (text.length >= 6 && !/[\n\r\u2028\u2029]/.test(text) && /[A-Za-z]/.test(text) && /[0-9]/.test(text));

export const GSTVerification = (text: string) => /^[0-9]{2}[A-Z]{5}[0-9]{4}[A-Z][1-9A-Z]Z[0-9A-Z]$/.test(text);

export const PANVerification = (text: string) => /^[A-Z]{5}[0-9]{4}[A-Z]$/.test(text);
