/*
 * Runs registered render functions through OrderedComponents in a real browser and checks what
 * they draw, when they run again and what is logged. The helper place() registers the functions in
 * a fresh store and shows them in the order of their keys, with the builders of a bar or a panel.
 * The tests then press buttons by name and poll the button texts, since updates arrive
 * asynchronously.
 */
import {
  type EditorStores,
  ExperimentalUserInterfaceStore,
  StoreProvider,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { type PartsSetting, sharedEngine, showPart } from 'editor-kit/ui/testing'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import {
  BaseBuilder,
  type BuilderRenderContext,
  ExperimentalBuilder,
  ExperimentalPanelBuilder,
  OrderedComponents,
  PanelBuilder,
} from '.'

type Render = (context: BuilderRenderContext) => void

/**
 * A bar in miniature that adds no items to the base. What BaseBuilder doesn't support therefore
 * stays unsupported here, which the cases about unsupported items rely on.
 */
class BarBuilder extends BaseBuilder {
  protected readonly _name = 'BarBuilder'
}
class ExperimentalBarBuilder extends ExperimentalBuilder {
  protected readonly _name = 'experimental.BarBuilder'
}

const places = {
  bar: { builder: BarBuilder, experimentalBuilder: ExperimentalBarBuilder },
  panel: { builder: PanelBuilder, experimentalBuilder: ExperimentalPanelBuilder },
}

let store: UserInterfaceStore
/**
 * One spy serves the whole file, so beforeEach has to reset it. Otherwise the warnings of one test
 * would count in the next.
 */
const warn = vi.spyOn(console, 'warn')

beforeEach(() => {
  store = new UserInterfaceStore()
  warn.mockReset()
})

/** Registers the components and places them in their order. */
async function place(where: keyof typeof places, components: Record<string, Render>, facade?: PartsSetting['facade']) {
  // Registration comes before rendering, so no entry starts out as missing. The keys serve both as
  // component ids and as the order.
  for (const [id, render] of Object.entries(components)) store.registerComponent(id, render)
  const stores = {
    userInterfaceStore: store,
    experimentalUserInterfaceStore: new ExperimentalUserInterfaceStore(),
  } as EditorStores
  const order = { components: Object.keys(components).map((id) => ({ id })), hash: 1 }
  return showPart(
    <StoreProvider {...stores}>
      <OrderedComponents order={order} {...places[where]} />
    </StoreProvider>,
    { engine: await sharedEngine(), facade },
  )
}

/**
 * Without exact, a name would also match as part of a longer one and regardless of case.
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
const buttons = () =>
  page
    .getByRole('button')
    .elements()
    .map((button) => button.textContent)

test('a value runs the components that read it, and no other', async () => {
  const runs: string[] = []
  const counter =
    (id: string): Render =>
    ({ builder, state, experimental }) => {
      runs.push(id)
      // Both values are called 'count', but the first belongs to the component that asks, and the
      // second is one value for all components.
      const [own, shared] = [state('count', 0), experimental.global('count', 0)]
      builder.Button('own', { label: `${id} ${own.value}`, onClick: () => own.setValue(own.value + 1) })
      builder.Button('shared', { label: `all ${shared.value}`, onClick: () => shared.setValue(shared.value + 1) })
    }
  await place('bar', { a: counter('a'), b: counter('b'), c: () => void runs.push('c') })
  // The first render has already recorded a run of each component, so the list is emptied to count
  // only what the presses cause.
  runs.length = 0
  await press('a 0')
  // Only a's own count has moved; b still shows 0, although its state has the same name.
  await expect.poll(buttons).toEqual(['a 1', 'all 0', 'b 0', 'all 0'])
  expect(runs).toEqual(['a'])
  // Both a and b draw a button with this text, hence first().
  await page.getByRole('button', { name: 'all 0' }).first().click()
  await expect.poll(buttons).toEqual(['a 1', 'all 1', 'b 0', 'all 1'])
  // The second press adds one run each for a and b, which read the shared value. The component c
  // reads nothing and so never runs again.
  expect(runs).toEqual(['a', 'a', 'b'])
})

test('a component that fails leaves the others alone, is named once, and comes back with another selection', async () => {
  const log = vi.fn()
  const { block, scene } = await sharedEngine()
  const pages = [block.create('page'), block.create('page')]
  // The engine is shared, so a scene may exist already; one is created only if there is none.
  for (const each of pages) block.appendChild(scene.get() ?? scene.create(), each)
  await place(
    'bar',
    {
      picky({ builder }) {
        // Reading the selection here is what makes the component run again when the selection
        // changes.
        if (!pages[1] || !block.isSelected(pages[1])) throw new Error('No second page')
        builder.Button('a', { label: 'Picky' })
      },
      fine: ({ builder }) => builder.Button('a', { label: 'Fine' }),
    },
    { log },
  )
  // The first round selects the first page, which still makes picky throw, so only 'Fine' is
  // shown. The second round selects the second page, and picky comes back in its place before
  // 'Fine'.
  for (const [index, shown] of [['Fine'], ['Picky', 'Fine']].entries()) {
    expect(buttons()).toEqual(['Fine'])
    block.select(pages[index] ?? 0)
    await expect.poll(buttons).toEqual(shown)
  }
  // One entry for both rounds: selecting the first page leaves picky failing but isn't told again.
  expect(log.mock.calls).toEqual([["The component 'picky' failed: Error: No second page", 'Error']])
})

/**
 * Each case makes one wrong call inside the component 'outer' of a bar. The warnings are compared
 * in full, so they depend on the component's id and on the _name of the builder classes above.
 */
const mistakes: [what: string, warning: string, render: Render][] = [
  [
    'an id that is used twice',
    "Id 'a' was already used in this builder. Skipping this element. Please use unique ids for every UI element in a component.",
    ({ builder }) => builder.Button('a', { label: 'Again' }),
  ],
  [
    'a component that nobody has registered',
    "Component with id 'x' is not registered.",
    ({ builder }) => builder.Component('x', { componentId: 'unknown' }),
  ],
  [
    'an item that the place can’t show',
    "'Checkbox' is not supported in 'BarBuilder' yet but is used in the registered component 'outer'. Please remove this call.",
    ({ builder }) => builder.Checkbox('x', { value: true, setValue() {} }),
  ],
  [
    'an item that doesn’t fit into a group',
    "Unsupported child type 'Separator' in ButtonGroup",
    ({ builder }) => builder.ButtonGroup('x', { children: () => builder.Separator('y') }),
  ],
  [
    'an experimental item that the place can’t show',
    "'experimental.MediaPreview' is not supported in 'experimental.BarBuilder' yet but is used in the registered component 'outer'. Please remove this call.",
    ({ experimental }) => experimental.builder.MediaPreview('x', { preview: { type: 'color', color: 'red' } }),
  ],
]

// The mistake is made between two valid items, which shows that the rest of the component is still
// drawn.
test.each(mistakes)('%s is left out and told once', async (_what, warning, mistake) => {
  // The ids of a component are its own.
  store.registerComponent('inner', (({ builder }: BuilderRenderContext) =>
    builder.Button('a', { label: 'Inner' })) as never)
  await place('bar', {
    outer(context) {
      const { builder, state } = context
      const runs = state('runs', 1)
      // The id 'a' is taken here so that the first case collides with it. The component 'inner'
      // uses 'a' as well, without a clash.
      builder.Button('a', { label: `Run ${runs.value}`, onClick: () => runs.setValue(runs.value + 1) })
      mistake(context)
      builder.Component('b', { componentId: 'inner' })
    },
  })
  // The press changes the state that outer has read, so outer runs a second time and repeats its
  // mistake.
  await press('Run 1')
  await expect.poll(buttons).toEqual(['Run 2', 'Inner'])
  expect(warn.mock.calls).toContainEqual([warning])
  // After two runs the warning must still have been given only once.
  expect(warn.mock.calls.filter(([text]) => text === warning)).toHaveLength(1)
})

test('an order inside a dropdown has lines only between its entries, and each entry can close it', async () => {
  const separator = 'zv.zelvan.separator'
  // The payload carries the fields of the order entry, here the name, together with the close
  // function of the dropdown.
  store.registerComponent('entry', (({ builder, payload }: BuilderRenderContext) =>
    builder.Button('a', { label: payload.name as string, onClick: payload.close as () => void })) as never)
  // Draws nothing, so the separator before it ends up with no entry after it.
  store.registerComponent('nothing', () => {})
  await place('bar', {
    menu({ builder }) {
      builder.Dropdown('empty', { label: 'Empty', children: [] })
      builder.Dropdown('full', {
        label: 'Full',
        children: [
          separator,
          { id: 'entry', name: 'A' },
          separator,
          separator,
          { id: 'entry', name: 'B' },
          separator,
          'nothing',
        ],
      })
    },
  })
  // A dropdown without children has nothing to open.
  await expect.element(page.getByRole('button', { name: 'Empty' })).toBeDisabled()
  await press('Full')
  // Of four separators one remains: the leading one goes, the two between A and B become one, and
  // the last has only 'nothing' after it.
  expect(page.getByRole('separator').elements()).toHaveLength(1)
  await press('B')
  await expect.poll(buttons).toEqual(['Empty', 'Full'])
})

// The bar's builder has no Checkbox, as the table of mistakes shows. That one can be drawn here,
// through the same builder object, means that the popover's children are handled as panel content.
test('whatever place a popover opens from, its content is a panel’s', async () => {
  const declare: Render = ({ builder, experimental }) =>
    experimental.builder.Popover('more', {
      label: 'More',
      children: ({ close }) =>
        builder.Section('section', {
          title: 'common.close',
          children() {
            // Ticking the box calls close, so the click on 'Grid' further down shuts the popover.
            builder.Checkbox('on', { inputLabel: 'Grid', value: true, setValue: close })
            experimental.builder.Popover('inner', { label: 'Inner', inputLabel: 'Row', children: [] })
          },
        }),
    })
  await place('bar', { popover: declare })
  await press('More')
  await expect.element(page.getByRole('heading', { name: 'Close' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Inner' })).toBeDisabled()
  await page.getByText('Grid').click()
  await expect.poll(buttons).toEqual(['More'])
  // A warning here would mean that an item was treated as standing in the bar.
  expect(warn).not.toHaveBeenCalled()
})

test('an order that names what nobody registers is told', async () => {
  // Must come before rendering, because the waiting time starts in an effect of the missing entry.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const log = vi.fn()
  await place('bar', { 'zoom.bar': () => {}, 'zoom.br': () => {} }, { log })
  // Both ids were registered by place(), which builds the order from them. Removing one afterwards
  // leaves an order that names an unknown id, one letter short of 'zoom.bar'.
  store.registeredComponents.delete('zoom.br')
  // Longer than the 5000 ms that OrderedComponents waits before it tells.
  await vi.advanceTimersByTimeAsync(6000)
  expect(log.mock.calls).toEqual([
    ["No component is registered as 'zoom.br', which stands in an order. Is 'zoom.bar' meant?", 'Warning'],
  ])
})
