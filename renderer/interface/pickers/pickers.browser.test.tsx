/*
 * Drives the pickers in a real browser through keys, clicks and accessible names. The parent's
 * callbacks are spies that change no props, so a pick is checked by what was reported, and the
 * stored values stay as they were unless a test draws again.
 */
import { show } from 'renderer/interface/testing'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { AgentPicker, StylePicker } from '../index'

const levels = ['low', 'medium', 'high', 'xhigh']
/**
 * The differences matter: Haiku lacks most of the levels that Opus has, and GPT names none at all.
 */
const models = [
  { key: 'claude:opus', provider: 'claude', label: 'Opus', effortLevels: levels },
  { key: 'claude:haiku', provider: 'claude', label: 'Haiku', effortLevels: ['medium'] },
  { key: 'codex:gpt', provider: 'codex', label: 'GPT' },
]
/**
 * `more` is spread last, so it can replace any default, including the whole `connections` object.
 * Each call makes fresh spies, which start without recorded calls.
 */
const agents = (more: Partial<Parameters<typeof AgentPicker>[0]> = {}) => {
  const calls = { onModel: vi.fn(), onEffort: vi.fn(), onConnect: vi.fn() }
  const connections = { codex: { phase: 'ready' }, claude: { phase: 'ready' }, brisel: { phase: 'idle' } } as const
  const draw = () => (
    <AgentPicker models={models} connections={connections} value="claude:opus" effort="thorough" {...calls} {...more} />
  )
  return { ...calls, draw }
}
/**
 * An option may hold more text than its name, so the first child of `.agents-text` is read where
 * there is one, and otherwise the element's whole text.
 */
const focused = () =>
  document.activeElement?.querySelector('.agents-text')?.firstChild?.textContent ?? document.activeElement?.textContent

test('the agent panel is walked through by its zones', async () => {
  show(agents().draw())
  await userEvent.tab()
  // Each step starts from the focus that the one before left, so the order can't be changed.
  // ArrowUp from the modes lands on Opus, not on Haiku where the focus was last, because Opus is
  // selected. Moving to ChatGPT also swaps the models, so ArrowRight then finds GPT.
  const walk: [keys: string, focus: string][] = [
    ['{ArrowDown}', 'Opus'],
    ['{ArrowDown}', 'Haiku'],
    ['{Tab}', 'Thorough'],
    ['{ArrowRight}', 'Auto'],
    ['{ArrowDown}', 'Auto'],
    ['{ArrowUp}', 'Opus'],
    ['{ArrowLeft}', 'Claude'],
    ['{ArrowUp}', 'ChatGPT'],
    ['{ArrowRight}', 'GPT'],
    ['{Shift>}{Tab}{/Shift}', 'ChatGPT'],
    ['{End}', 'Brisel'],
    ['{Tab}', 'Sign in to Brisel'],
  ]
  for (const [keys, focus] of walk) {
    await userEvent.keyboard(keys)
    expect(focused(), keys).toBe(focus)
  }
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  // Closing gives the focus back to the trigger. Its label is unchanged because walking through
  // the options picks nothing.
  expect(document.activeElement?.ariaLabel).toBe('Model and mode: Opus, Thorough')
})

test('a model that lacks the stored mode changes that too, and none changes during a turn', async () => {
  const { onModel, onEffort, draw } = agents()
  const drawAgain = show(draw())
  await page.getByRole('button', { name: 'Model and mode' }).click()
  await page.getByRole('option', { name: 'Haiku' }).click()
  expect(onModel).toHaveBeenCalledExactlyOnceWith('claude:haiku')
  // The stored mode is "thorough", while Haiku offers only the medium level, so the mode falls
  // back to "auto" along with the change of model.
  expect(onEffort).toHaveBeenCalledExactlyOnceWith('auto')

  const during = agents({ modelDisabled: true })
  drawAgain(during.draw())
  await expect.element(page.getByText('Model changes after this turn.')).toBeVisible()
  // `force` skips the wait for the option to become enabled, so the click is really attempted.
  await page.getByRole('option', { name: 'Haiku' }).click({ force: true })
  expect(during.onModel).not.toHaveBeenCalled()
})

test('a provider with many models leaves the panel within the window', async () => {
  // Registered before the window shrinks, so that a failure can't leave the small size to later
  // tests.
  onTestFinished(() => page.viewport(1200, 800))
  await page.viewport(900, 600)
  const many = Array.from({ length: 12 }, (_, index) => ({
    key: `codex:${index}`,
    provider: 'codex',
    label: `GPT ${index}`,
  }))
  // The padding pushes the trigger down, and thirteen ChatGPT models make the panel long, so it
  // would run past the lower edge if its height weren't limited.
  show(<div style={{ paddingTop: 200 }}>{agents({ models: [...models, ...many] }).draw()}</div>)
  await page.getByRole('button', { name: 'Model and mode' }).click()
  await page.getByRole('option', { name: 'ChatGPT' }).click()
  const bottom = () => page.getByRole('dialog').element().getBoundingClientRect().bottom
  // 592 is the window's height of 600 less a margin of 8. It is polled because the panel may
  // settle after the click.
  await expect.poll(bottom).toBeLessThanOrEqual(592)
})

test('a provider that still connects is shown with what it will bring', async () => {
  const { onConnect, draw } = agents({
    models: [],
    value: undefined,
    pending: 'claude',
    connections: { claude: { phase: 'starting' } },
  })
  show(draw())
  await page.getByRole('button', { name: 'Model and mode: Claude, connecting' }).click()
  await expect.element(page.getByText('Claude is connecting. Its models appear here when it is ready.')).toBeVisible()
  await page.getByRole('button', { name: 'Open Settings' }).click()
  expect(onConnect).toHaveBeenCalledExactlyOnceWith('claude')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
})

test('a style that is gone counts as none', async () => {
  const onChange = vi.fn()
  show(
    <StylePicker
      brands={[{ id: 'a', name: 'Nordlicht', level: 'invalid' }]}
      value="gone"
      onChange={onChange}
      onManage={() => {}}
    />,
  )
  await page.getByRole('button', { name: 'Style: none' }).click()
  await expect.element(page.getByRole('menuitemradio', { name: 'No style' })).toBeChecked()
  // The accessible name joins the style's name and its hint. This style is neither a pack nor
  // ready, so the hint is its status.
  await page.getByRole('menuitemradio', { name: 'Nordlicht Not started' }).click()
  expect(onChange).toHaveBeenCalledExactlyOnceWith('a')
})
