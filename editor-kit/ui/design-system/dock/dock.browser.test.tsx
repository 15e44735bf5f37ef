/*
 * Draws a dock from a short pattern and reads back what is visible in the same notation, to check
 * which separators the styles leave.
 */
import { showPart } from 'editor-kit/ui/testing'
import { createElement } from 'react'
import { expect, test } from 'vitest'
import { Dock } from '.'

test.each([
  ['-a--b-', 'a-b'],
  ['-- a', 'a'],
  ['a- -b', 'a-b'],
  ['.-a-.-b', 'a-b'],
])('a dock of "%s" shows "%s": lines stand between entries only', async (given, expected) => {
  // "-a--b-" makes four lines, of which only the one between the buttons may stay visible.
  const { target } = await showPart(
    <Dock>
      {[...given].map((entry, index) => {
        // Characters repeat within a pattern, so only the position can be a unique key.
        const key = `${index}`
        if (entry === '-') return <hr key={key} />
        if (entry === ' ') return createElement('x-spacer', { key })
        return entry === '.' ? <div key={key} /> : <Dock.Button key={key}>{entry}</Dock.Button>
      })}
    </Dock>,
  )
  const shown = [...target.querySelectorAll('hr, button')].filter((element) => element.checkVisibility())
  // A line has no text and so reads as "-".
  expect(shown.map((element) => element.textContent || '-').join('')).toBe(expected)
})
