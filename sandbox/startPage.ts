import { OTP, underMaintenance, updateNeeded } from './answers/account/accountAnswers';
import { samplePeople } from './data/people';

// How the start of the app can be answered. A browser never needs an update.
const states = [
  { name: 'works', behaviour: undefined },
  { name: 'is under maintenance', behaviour: underMaintenance },
  { name: 'asks phones for an update', behaviour: updateNeeded },
];

/** The page that `npm start` names: the app in a frame of a phone's size, and who can sign in. */
export const startPage = () => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>quorvidesk</title>
<style>
  body { margin: 0; min-height: 100vh; display: flex; gap: 48px; align-items: center; justify-content: center;
    background: #e9efec; color: #1d2b26; font: 15px/1.5 system-ui, sans-serif; }
  iframe { width: 412px; height: 915px; max-height: calc(100vh - 48px); border: 0; border-radius: 28px; background: #fff;
    box-shadow: 0 0 0 10px #1d2b26, 0 18px 50px #0005; }
  aside { max-width: 340px } h1 { font-size: 22px; margin: 0 0 8px } dt { font-weight: 600; margin-top: 14px } dd { margin: 0 }
  @media (max-width: 820px) { aside { display: none } }
  @media (max-width: 480px) { iframe { width: 100vw; height: 100dvh; max-height: none; border-radius: 0; box-shadow: none } }
</style>
<iframe src="/app" title="The app" allow="geolocation; camera"></iframe>
<aside>
  <h1>quorvidesk</h1>
  <p>The app with a local back end and made-up data. What you save lasts until the back end stops.</p>
  <dl>${samplePeople()
    .map(
      ({ about, mobile, email, password }) =>
        `<dt>${about}</dt><dd>${mobile ? `mobile ${mobile}, or ` : ''}${email} with ${password}</dd>`,
    )
    .join('')}</dl>
  <p>One-time passwords are ${OTP}.</p>
  <p>Everybody signs in from the side menu's "Login". The back office goes on by "Email", then "Sales back office".</p>
  <label>The service
    <select id="state">${states.map(({ name }) => `<option>${name}</option>`).join('')}</select>
  </label>
</aside>
<script>
  const states = ${JSON.stringify(states)};
  const app = document.querySelector('iframe');
  window.openScreen = (...given) => app.contentWindow.openScreen(...given);
  const chosen = document.getElementById('state');
  chosen.onchange = async () => {
    await fetch('/sandbox?operation=token', { method: 'POST', body: JSON.stringify(states[chosen.selectedIndex]) });
    app.contentWindow.location.reload();
  };
</script>
</html>`;
