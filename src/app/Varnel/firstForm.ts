import type signInTexts from '#features/Login/LoginLocale.IN_En'

/**
 * The sign-in form as it stands in the page itself, so that an agent can type before the application is there. It
 * looks like `features/Login`, whose form takes its place and what was typed: see `takeOver.ts`. The build writes it
 * into `index.html`.
 */
export const firstForm = (
  text: typeof signInTexts,
  greeting: { WELCOME: string; SLOGAN: string },
): string => `
<div class="brand">
  <img src="resources/images/qev-logo.png" alt="QEV" width="160" height="60">
  <p class="welcome">${greeting.WELCOME}</p>
  <p>${greeting.SLOGAN}</p>
</div>
<div class="region">
  <div class="login">
    <h1>${text.ID_Login_Label_Login}</h1>
    <form novalidate>
      ${field('userId', text.ID_Login_Label_Agent_UserID, 'type="text" maxlength="50" autocomplete="username"')}
      ${field('password', text.ID_Login_Label_PWD, 'type="password" maxlength="16" autocomplete="current-password"')}
      <div class="zv_button main"><button>${text.ID_Login_Button_Signin}</button></div>
    </form>
  </div>
</div>`

const field = (name: string, label: string, attributes: string) => `<div class="field">
      <label for="first-${name}">${label}<span class="star" aria-hidden="true">*</span></label>
      <input id="first-${name}" name="${name}" ${attributes} autocapitalize="off" spellcheck="false" required>
    </div>`

const box = (reload: string) => `<dialog id="incomplete" class="messagebox lasting">
  <div class="text"></div>
  <div class="buttons"><button>${reload}</button></div>
</dialog>`

/** What the page says when the application can't be had, or can't begin with these settings. */
export const incomplete = {
  IN_En: {
    incomplete: box('Reload'),
    missing: 'The page could not be loaded completely. Please check your connection.',
    faulty: 'The portal is not set up correctly. Please tell its support:',
  },
  IN_Hi: {
    incomplete: box('फिर से लोड करें'),
    missing: 'पेज पूरा लोड नहीं हो सका। कृपया अपना कनेक्शन जांचें।',
    faulty: 'पोर्टल ठीक से सेट नहीं किया गया है। कृपया इसके सपोर्ट को बताएं:',
  },
}
