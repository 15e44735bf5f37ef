/*
 * Checks in a browser that a closed AgentStage ignores its new children and keeps the old ones
 * until its closing time of 350 ms ends.
 */
import { show } from 'renderer/interface/testing'
import { expect, test } from 'vitest'
import { AgentStage } from './AgentStage'

test('a stage that closes fades with the work that was on it, and then holds nothing', async () => {
  const render = show(<AgentStage open>the last page</AgentStage>)
  const stage = document.querySelector('.agent-stage')!
  render(<AgentStage open={false}>leftovers</AgentStage>)
  expect(stage.textContent).toBe('the last page')
  await expect.poll(() => stage.textContent).toBe('')
})
