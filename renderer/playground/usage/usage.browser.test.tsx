/*
 * Renders StepFigures in a real browser and drives its chart by keys and clicks, following the
 * selection, the focus and the tooltip together.
 */
import { show } from 'renderer/interface/testing'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { StepFigures } from './StepFigures'

/**
 * Each column's total is its input plus the 50 cached tokens.
 */
const request = (input: number) => ({ offset: 1000, ms: 400, input, cachedInput: 50, output: 7 })

test('the requests of a turn are walked through by keys, and nothing lies over the next press', async () => {
  const turnRequests = [100, 200, 300, 400].map(request)
  // The step owns places 1 and 2 of the turn, which is why first is 1.
  const step = { turn: 2, label: 'Builds', ms: 900, requests: turnRequests.slice(1, 3), turnRequests, first: 1 }
  show(<StepFigures step={step} />)
  const column = (index: number) => page.getByRole('button', { name: `Request ${index} of 4:` })
  const picked = page.getByRole('group', { name: /^Request \d of 4$/ })

  // The step's last request is the first that is looked at.
  await expect.element(column(3)).toHaveAttribute('aria-pressed', 'true')
  await userEvent.click(column(3))
  await userEvent.keyboard('{ArrowRight}')
  await expect.element(column(4)).toHaveFocus()
  await expect.element(picked).toHaveAccessibleName('Request 4 of 4')
  // There is no column after the fourth, so the focus must stay.
  await userEvent.keyboard('{ArrowRight}')
  await expect.element(column(4)).toHaveFocus()
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}{ArrowLeft}')
  await expect.element(column(1)).toHaveFocus()
  expect(document.querySelector('.flow-overview-tooltip')?.textContent).toContain('Request 1 of 4: 150 tokens')
  // Each click leaves a tooltip open that could cover the next button.
  for (const index of [2, 4, 1]) {
    await userEvent.click(column(index))
    await expect.element(column(index)).toHaveAttribute('aria-pressed', 'true')
  }
  // The step's own two requests, 400 ms each.
  await expect.element(page.getByText('Time waiting for the model0.8 s')).toBeVisible()
})
