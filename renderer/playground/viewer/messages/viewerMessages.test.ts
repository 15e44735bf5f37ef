/*
 * Feeds raw messages to readViewerMessage and checks what is left of them. A malformed step, turn
 * or pick is dropped whole, while bad entries within a step's activity are left out or replaced
 * one by one.
 */
import { expect, test } from 'vitest'
import { readViewerMessage } from './viewerMessages'

const step = { type: 'brisel-step', turn: 1, label: 'Builds the cover', ms: 5, requests: [] }
const row = (offset: number) => ({ offset, ms: 1 })
/**
 * Sixteen pairs and four dashes make the 36 characters that the address pattern asks for.
 */
const picture = `brisel://generated/${'0a'.repeat(16)}----/assets/cover.png`

test.each([
  { ...step, turn: 0 },
  { ...step, turn: 1.5 },
  { ...step, label: undefined },
  { ...step, ms: -1 },
  { ...step, requests: 'none' },
  { type: 'brisel-turn', turn: 1, steps: [{ label: 'One' }, {}] },
  { type: 'brisel-milestone-pick', step: 501 },
  { type: 'something else' },
  null,
])('%j is ignored', (message) => {
  expect(readViewerMessage(message)).toBeUndefined()
})

test('requests without a valid place in the turn stand for themselves', () => {
  // With first at 1, row(2) is found at that place in the turn. At 2 it would reach past the end,
  // so the step's own requests take the turn's place.
  const read = (first: number) =>
    readViewerMessage({ ...step, requests: [row(2)], turnRequests: [row(1), row(2)], first })
  expect(read(1)).toMatchObject({ step: { first: 1, turnRequests: [row(1), row(2)] } })
  expect(read(2)).toMatchObject({ step: { first: 0, turnRequests: [row(2)] } })
})

test('of a step’s activity only clean texts and the host’s own pictures come through', () => {
  // Every plain object inherits "constructor", so a careless lookup of categories would find it.
  const steps = [{ label: ' \0One\n\ttwo ', cat: 'constructor', picture: 'yes', ms: 'soon' }]
  // Upper case passes because the pattern ignores case; the query, the foreign address and the svg
  // don't.
  const pictures = [
    picture,
    picture.toUpperCase(),
    `${picture}?x`,
    'https://elsewhere/a.png',
    picture.replace('png', 'svg'),
  ]
  const message = {
    ...step,
    steps,
    index: 0,
    said: 'x'.repeat(1000),
    rows: [['Page', 1], ['Page', 'Cover'], 5],
    pictures,
  }
  expect(readViewerMessage(message)).toMatchObject({
    step: {
      activity: {
        steps: [{ label: 'One two', cat: 'other', picture: false, ms: 0, at: 0 }],
        said: 'x'.repeat(900),
        rows: [['Page', 'Cover']],
        pictures: [picture, picture.toUpperCase()],
      },
    },
  })
})

test('a milestone that lies nowhere clears the one that was looked at', () => {
  const box = { step: 500, offset: 0, x: 4, y: -3, width: 20, height: 10 }
  const read = (more: object) => readViewerMessage({ type: 'brisel-milestone', ...box, ...more })
  expect(read({})).toEqual({ type: 'milestone', box })
  // The message itself still arrives, without a box, and AgentViewer passes that on to clear the
  // peek.
  for (const wrong of [{ step: 501 }, { x: Number.NaN }, { width: 4001 }])
    expect(read(wrong)).toEqual({ type: 'milestone', box: undefined })
})
