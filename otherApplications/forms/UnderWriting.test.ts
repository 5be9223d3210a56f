/*
 * Drives the questionnaire through its inputs, with the shipped question file served by a mocked
 * request. Each test starts from a newly loaded form, then compares two views of it: the visible
 * questions in the response, and the fields that are drawn. Answers go in as DOM events, so the
 * path from field to questionnaire and back to the redrawn form is covered, too.
 */
import { readFileSync } from 'node:fs'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Field } from '#framework/Field'
import { fieldsOf } from '#framework/Form'
import { http } from '#framework/http'
import { type UnderWriting, underwriting } from './UnderWriting'

const sample = readFileSync('public/Varnel/modern/resources/Ostrel/data/Underwriting.json', 'utf8')
const send = vi.spyOn(http, 'send')

async function open(text = sample): Promise<UnderWriting> {
  send.mockResolvedValue({ status: 200, text })
  const opened = underwriting()
  document.body.replaceChildren(opened)
  // A timer runs after the pending promise callbacks, so the mocked answer has been taken in and
  // the form built by then.
  await new Promise(done => setTimeout(done))
  return opened
}

let questionnaire: UnderWriting
beforeEach(async () => {
  questionnaire = await open()
})

const ids = () => questionnaire.responseStructure.map(({ id }) => id).join(' ')
const shown = () =>
  fieldsOf(questionnaire)
    .map(({ name }) => name)
    .join(' ')
/**
 * A question may be drawn in several places under the same name; the second argument picks one by
 * its position, from 0.
 */
const field = (name: string, at = 0): Field => fieldsOf(questionnaire).filter(each => each.name === name)[at]

/** Answers as a user does: by a choice, or by typing and leaving the field. */
function answer(name: string, value: string, at = 0) {
  const inputs = [...field(name, at).querySelectorAll('input')]
  const choice = inputs.find(input => input.type === 'radio' && input.value === value)
  // A radio button reports its choice by a change event, so the typing and the blur below are
  // skipped.
  if (choice) return choice.dispatchEvent(new Event('change'))
  type(name, value, at)
  inputs[0].dispatchEvent(new Event('blur'))
}

/**
 * Leaves out the blur, so the text reaches the field but isn't yet taken as an answer.
 */
function type(name: string, value: string, at = 0) {
  const input = field(name, at).querySelector('input') as HTMLInputElement
  input.value = value
  input.dispatchEvent(new Event('input'))
}

test('an answer reveals its questions after it, and theirs after them', () => {
  expect([ids(), shown()]).toEqual(['1 3 4', '1 3 4'])
  answer('1', 'yes')
  expect([ids(), shown()]).toEqual(['1 2 5 3 4', '1 2 5 3 4'])
  answer('1', 'no')
  answer('6', 'work')
  expect([ids(), shown()]).toEqual(['1 6 8 7 3 4', '1 6 8 7 3 4'])
})

test('no answer is lost while questions come and go', () => {
  answer('1', 'yes')
  answer('5', '20')
  // Typed, but not left yet.
  type('3', 'aspirin')
  const typing = field('3')
  answer('1', 'no')
  // The same object is expected, not an equal one: a field made anew would lose the focus and the
  // unfinished text.
  expect(field('3')).toBe(typing)
  expect(typing.value).toBe('aspirin')
  expect(questionnaire.responseStructure).not.toContainEqual({ id: '5', answer: 20 })

  answer('1', 'yes')
  // The answer stayed in the question tree while its question was hidden, so the field returns
  // with 20.
  expect(field('5').value).toBe(20)
  expect(questionnaire.responseStructure).toContainEqual({ id: '5', answer: 20 })
})

test('a question that stands in two places has one answer', () => {
  answer('1', 'yes')
  answer('2', 'yes')
  expect(ids()).toBe('1 2 3 5 3 4')
  // The answer is written to both questions with the id 3. The edited field stays, while its twin
  // still stands for no answer and is therefore made anew with "aspirin".
  answer('3', 'aspirin', 1)
  expect([field('3', 0).value, field('3', 1).value]).toEqual(['aspirin', 'aspirin'])
})

test('mistakes are marked once the user has tried to send', () => {
  const messages = () =>
    fieldsOf(questionnaire).flatMap(({ name, message }) => (message ? [`${name}: ${message}`] : []))
  answer('1', 'yes')
  answer('5', '200')
  // 200 is out of range, but changes aren't checked before an attempt to send.
  expect(messages()).toEqual([])

  questionnaire.submitClicked = true
  expect(questionnaire.isValid()).toBe(false)
  expect(messages()).toEqual(['5: The field value should be between 12 and 80'])
  answer('5', '')
  expect(messages()).toEqual(['5: Please enter an age'])
  answer('5', '20')
  expect([messages(), questionnaire.isValid()]).toEqual([[], true])
})

// Question a lists no possible values, so even "yes", which has a follow-up question, reveals
// nothing. Question c appears in the response but gets no field, as its type is unknown.
test('a text that is no listed answer reveals nothing', async () => {
  const question = {
    id: 'a',
    fieldType: 'Text',
    reflexiveQuestions: { yes: [{ id: 'b', fieldType: 'Text' }] },
  }
  questionnaire = await open(JSON.stringify({ questionList: [question, { id: 'c', fieldType: 'unknown' }] }))
  answer('a', 'constructor')
  answer('a', 'yes')
  expect([ids(), shown()]).toEqual(['a c', 'a'])
})

test('without questions there is no form', async () => {
  // The answer holds no list of questions, so loading ends before a form is built.
  questionnaire = await open('Busy')
  expect([ids(), shown()]).toEqual(['', ''])
})
