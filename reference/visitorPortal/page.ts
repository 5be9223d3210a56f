/** Where both pages lead back to: the site's landing page, which another team keeps. */
export const landingPage = '../index.html'

export const logo = `<a href="${landingPage}"><img src="../../../../Varnel/resources/images/qev-logo.png" alt="QEV" height="40"></a>`

/** Marks a link whose address begins with a setting. The page takes the deployment's own: see `settings.js`. */
export const fromSetting = (name: string, built: string): string =>
  `data-setting="${name}" data-built="${built}"`

/** The number under which the regulator knows the insurer. */
export const registrationNumber = 900

export interface Page {
  language: 'en' | 'hi'
  title: string
  script: string
  body: string
}

export const page = ({ language, title, script, body }: Page): string => `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<link rel="stylesheet" href="../styles/portal.css">
<script src="../../../../VLCore/config/configurls.js" defer></script>
<script src="../scripts/settings.js" defer></script>
<script src="../scripts/${script}.js" defer></script>
</head>
<body>
${body}
</body>
</html>
`
