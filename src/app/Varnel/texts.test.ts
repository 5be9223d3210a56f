/*
 * Checks the texts of the sign-in, header, widgets and dashboard as data, without showing a
 * screen. The sign-in's locale files are merged into one table per language, which the later tests
 * read by key. One test goes further and reads the source files under src as plain text, so it
 * also covers Hindi that stands outside the locale files.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import headerEnglish from '#core/header/HeaderLocale.IN_En'
import headerHindi from '#core/header/HeaderLocale.IN_Hi'
import { searchable } from '#core/texts/searchable'
import branchManagerEnglish from '#features/Login/branchManager/branchManagerLocale.IN_En'
import branchManagerHindi from '#features/Login/branchManager/branchManagerLocale.IN_Hi'
import signInEnglish from '#features/Login/LoginLocale.IN_En'
import signInHindi from '#features/Login/LoginLocale.IN_Hi'
import mpinEnglish from '#features/Login/mpin/mpinLocale.IN_En'
import mpinHindi from '#features/Login/mpin/mpinLocale.IN_Hi'
import otpEnglish from '#features/Login/otp/otpLocale.IN_En'
import otpHindi from '#features/Login/otp/otpLocale.IN_Hi'
import recoveryEnglish from '#features/Login/recovery/recoveryLocale.IN_En'
import recoveryHindi from '#features/Login/recovery/recoveryLocale.IN_Hi'
import registrationEnglish from '#features/Login/registration/registrationLocale.IN_En'
import registrationHindi from '#features/Login/registration/registrationLocale.IN_Hi'
import rolesEnglish from '#features/Login/roles/rolesLocale.IN_En'
import rolesHindi from '#features/Login/roles/rolesLocale.IN_Hi'
import dashboardHindi from '#packages/AgentDashboard/agentdashboardlocale.IN_Hi'
import widgetsHindi from '#widgets/ostrelLocale.IN_Hi'
import { untranslated } from '../../../tests/untranslated'

/**
 * Where two files share a key, the one spread later wins, so a test sees only that text.
 */
const english = {
  ...signInEnglish,
  ...mpinEnglish,
  ...otpEnglish,
  ...recoveryEnglish,
  ...registrationEnglish,
  ...rolesEnglish,
  ...branchManagerEnglish,
}
const hindi = {
  ...signInHindi,
  ...mpinHindi,
  ...otpHindi,
  ...recoveryHindi,
  ...registrationHindi,
  ...rolesHindi,
  ...branchManagerHindi,
}

test.each([
  ['sign-in', hindi],
  ['header', headerHindi],
  ['widgets', widgetsHindi],
  ['dashboard', dashboardHindi],
])('the Hindi texts of the %s are Hindi', (_, texts) => {
  // Comparing with an empty list makes a failure show what untranslated returned.
  expect(untranslated(texts)).toEqual([])
})

test('a Hindi word has one spelling', () => {
  // The path is relative, so the tests have to run from the project's root.
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  // Names ending in test.ts are left out, so spellings in tests don't count.
  const texts = files
    .filter(name => /(?<!test)\.ts$/.test(name))
    .map(name => readFileSync(`src/${name}`, 'utf8'))
  const spellings: Record<string, Set<string>> = {}
  // The ranges leave out U+0964 to U+096F, the danda marks and Devanagari digits, so 'है।' yields
  // 'है'. Single characters are passed over.
  for (const [word] of texts.join().matchAll(/[\u0900-\u0963\u0970-\u097f]{2,}/g)) {
    // Words that searchable maps to the same key share a set. normalize keeps two encodings of the
    // same letters from counting as two spellings.
    spellings[searchable(word)] ??= new Set()
    spellings[searchable(word)].add(word.normalize())
  }
  // A set of two or more is a word written in different ways, and the failure lists its spellings.
  expect(Object.values(spellings).filter(({ size }) => size > 1)).toEqual([])
})

test('texts keep the blanks that stand in them or join them to a value', () => {
  // The 7 stands for a value put between two texts, whose own blanks must separate it.
  expect(`${english.INVALID_GROUP_ANNUITY_NUMBER}7${english.INVALID_GROUP_ANNUITY_NUMBER1}`).toBe(
    'The Annuity 7 can not be registered.',
  )
  expect(english.ID_THREE_UNSUCCESSFUL_ATTEMPT).toContain('Password.  In case')
  expect(english.QEV_ROLE_LOGIN_BM00011).toBe('Email link Validated  OTP has been sent')
  expect(headerEnglish.QEV_HEADER_LAST_LOGIN_TXT).toBe('Last Log in: ')
})

test('the support addresses come from the configuration', () => {
  expect(english.portal_support).toBe(PORTAL_SUPPORT_MAIL)
  expect(english.ID_REGISTER_ERROR_CODE_17).toContain(`contact ${PORTAL_SUPPORT_MAIL} for help`)
  expect(hindi.ID_AgentLogin_Label_SupportMail_Mail_ID_Text).toBe(AGENT_SUPPORT_MAIL)
})
