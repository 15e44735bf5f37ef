/*
 * Checks that `isDrawable` refuses short drawings that grow enormous when drawn, and lets through
 * long, deep or self-showing ones.
 */
import { expect, test } from 'vitest'
import { isDrawable } from './isDrawable'

/**
 * Each level shows the one below ten times. With `<use>` it weighs 11 plus ten times that one: 21,
 * 221, 2,221 and so on, past 200 million at `a8`.
 */
const levels = (write: (inner: number) => string) =>
  `<svg><defs><path id="a0"/>${Array.from({ length: 8 }, (_, inner) => `<g id="a${inner + 1}">${write(inner).repeat(10)}</g>`).join('')}</defs><use href="#a8"/></svg>`
const uses = levels((inner) => `<use href="#a${inner}"/>`)

// The map has more elements than may be repeated, yet passes because it refers to nothing.
test.each<[string, string, boolean]>([
  ['parts used in parts', uses, false],
  ['fills in fills', levels((inner) => `<path style="fill:url( '#a${inner}')"/>`), false],
  [
    'masks by a style sheet',
    levels((inner) => `<style>.m${inner}{mask:url(#a${inner})}</style><g class="m${inner}"/>`),
    false,
  ],
  ['written in numbers', levels((inner) => `<use href="&#35;a${inner}"/>`), false],
  ['a drawing in a drawing', `<svg><image href="data:image/svg+xml;base64,${btoa(uses)}"/></svg>`, false],
  ['one that shows itself', '<svg><g id="a"><use href="#a"/><use href="#a"/></g></svg>', true],
  ['a map of many paths', `<svg>${'<path d="M0 0h1"/>'.repeat(150_000)}</svg>`, true],
  ['nothing but beginnings', '<svg '.repeat(50_000), true],
  ['very deep', '<g>'.repeat(50_000), true],
])('whether a page can show a drawing: %s', (_, drawing, expected) => {
  expect(isDrawable(drawing)).toBe(expected)
})
