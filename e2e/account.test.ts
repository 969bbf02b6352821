import { OTP } from '#/sandbox/answers/account/accountAnswers';
import { expect, test } from './app';

test('a new user signs up, and deletes the account again', async ({ app, page }) => {
  await app.openMain();
  await app.press('Open menu');
  await app.press('Login');
  await app.press('Sign Up');
  await page.getByLabel('Full Name').fill('Asha Vermani');
  await page.getByLabel('Email', { exact: true }).fill('asha@home.example');
  await page.getByLabel('Password', { exact: true }).fill('sunny!');
  await page.getByRole('checkbox', { name: /I agree/ }).click();
  await page.getByLabel('Mobile Number').last().fill('+91 90000 00050');
  await page.keyboard.press('Enter');
  await page.getByLabel('Digit 1 of').fill(OTP);
  await app.press('Verify Now');

  await page.getByText(/, Asha Vermani/).click();
  await app.press('Delete Account');
  await app.press('Another reason');
  await page.getByLabel('Digit 1 of').fill(OTP);
  await app.press('Verify Now');
  await expect(page.getByText('Your account is deleted.')).toBeVisible();
  await expect(page.getByText(/, Asha Vermani/)).toBeHidden();
});

test('a forgotten password is replaced', async ({ app, page }) => {
  await app.openMain();
  await app.press('Open menu');
  await app.press('Login');
  await app.press('Email');
  await app.press('Forgot Password?');
  await page.getByLabel('Email', { exact: true }).last().fill('meera@home.example');
  await page.keyboard.press('Enter');
  await page.getByLabel('Digit 1 of').fill(OTP);
  await page.keyboard.press('Enter');
  await page.getByLabel('New Password', { exact: true }).fill('monsoon26');
  await page.getByLabel('Confirm New Password').fill('monsoon26');
  await page.keyboard.press('Enter');
  await expect(page.getByText(/, Meera Raghunathan/)).toBeVisible();
});
