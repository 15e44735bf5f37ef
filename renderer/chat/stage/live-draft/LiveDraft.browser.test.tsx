/*
 * Renders the mock page in a real browser, because whether words and lines fit depends on measured
 * type and the style sheet, which the size formula only estimates.
 */
import 'renderer/interface'
import { show } from 'renderer/interface/testing'
import { expect, test } from 'vitest'
import { AgentStage } from '../AgentStage'
import { LiveDraft } from './LiveDraft'

// Long single words test the width and many words the height; without a page size the prompt's own
// wording picks the shape.
test.each([
  ['A poster called Summer Jazz Night', undefined],
  ['A deck named Internationalisation', { width: 1920, height: 1080 }],
  ['A deck called Summer Jazz Night', { width: 1920, height: 1080 }],
  ['A banner titled Fresh Bread Every Single Morning', { width: 1500, height: 500 }],
  ['a story with “Counterrevolutionaries Unite”', undefined],
])('%s: the headline stays on its page and leaves room for a picture', (prompt, page) => {
  show(
    <div style={{ position: 'relative', width: 900, height: 700 }}>
      <AgentStage open>
        <LiveDraft prompt={prompt} page={page} compact={false} />
      </AgentStage>
    </div>,
  )
  const paper = document.querySelector('.live-draft-page')!.getBoundingClientRect()
  // Each word has its own span, so one that sticks out is caught separately.
  for (const word of document.querySelectorAll('.live-draft-headline > span')) {
    expect(word.getBoundingClientRect().right).toBeLessThan(paper.right)
  }
  const picture = document.querySelector('.live-draft-image')!.getBoundingClientRect()
  expect(picture.height).toBeGreaterThan(paper.height * 0.08)
  // The short line comes last on the page, so its bottom edge shows whether everything above left
  // enough room.
  const shortLine = document.querySelector('.live-draft-line.is-short')!.getBoundingClientRect()
  expect(shortLine.bottom).toBeLessThan(paper.bottom)
})
