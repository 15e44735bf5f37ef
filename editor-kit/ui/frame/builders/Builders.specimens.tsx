/*
 * Shows the builders' items in three states: a canvas bar, a panel of inputs and a panel with
 * other kinds. Each render function declares its items through BuiltComponent, which gets a
 * matching pair of builders, and all of them share the stores made here. Most values come from
 * state handles, so editing such an input writes the state and runs the function again with the
 * new value.
 */
import {
  type EditorStores,
  ExperimentalUserInterfaceStore,
  StoreProvider,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import type { Specimens } from 'tools/parts/Specimens'
import { CanvasBarBuilder, ExperimentalCanvasBarBuilder } from '../areas'
import { type BuilderRenderContext, BuiltComponent, ExperimentalPanelBuilder, PanelBuilder } from '.'

/**
 * Made once for the module, so the component registered below is found by every specimen.
 * BuilderRun throws when the experimental store is not in its context.
 */
const stores = {
  userInterfaceStore: new UserInterfaceStore(),
  experimentalUserInterfaceStore: new ExperimentalUserInterfaceStore(),
} as EditorStores

// Each placed entry runs in a host with its own BuilderRenderState, so the fixed id 'button' may
// come back three times in one dropdown.
stores.userInterfaceStore.registerComponent('entry', (({ builder, payload }: BuilderRenderContext) =>
  builder.Button('button', { label: payload.name as string, icon: payload.icon as string })) as never)

const bar = ({ builder, experimental }: BuilderRenderContext) => {
  const separator = 'zv.zelvan.separator'
  builder.Button('undo', { icon: '@zelvan/Undo', tooltip: 'Undo' })
  // _pushChildrenOrder adds the index to each id, which lets 'entry' stand at 0, 1 and 4. The
  // separators at 2, 3 and 5 are declared too, so the list has two in a row and one at its end.
  builder.Dropdown('menu', {
    label: 'Arrange',
    children: [
      { id: 'entry', name: 'Bring forward', icon: '@zelvan/LayerBringForward' },
      { id: 'entry', name: 'Send backward', icon: '@zelvan/LayerSendBackward' },
      separator,
      separator,
      { id: 'entry', name: 'Delete', icon: '@zelvan/TrashBin' },
      separator,
    ],
  })
  experimental.builder.Popover('popover', {
    icon: '@zelvan/Adjustments',
    tooltip: 'Adjust',
    // The builder is the bar's, but builderFacade looks for 'experimental.Popover' in the nesting
    // at each call and then switches to PanelBuilder, which is why a section and a slider can be
    // declared here.
    children() {
      builder.Section('section', {
        title: 'Shadow',
        children: () => builder.Slider('blur', { inputLabel: 'Blur', min: 0, max: 9, value: 4, setValue() {} }),
      })
    },
  })
}

const Bar = () => (
  <StoreProvider {...stores}>
    <div style={{ display: 'flex', gap: 4 }}>
      <BuiltComponent
        componentId="bar"
        render={bar as never}
        payload={{}}
        builder={CanvasBarBuilder}
        experimentalBuilder={ExperimentalCanvasBarBuilder}
      />
    </div>
  </StoreProvider>
)

const Panel = ({ declare }: { readonly declare: (context: BuilderRenderContext) => void }) => (
  <StoreProvider {...stores}>
    <div style={{ width: 280 }}>
      <BuiltComponent
        componentId="specimen"
        render={declare as never}
        payload={{}}
        builder={PanelBuilder}
        experimentalBuilder={ExperimentalPanelBuilder}
      />
    </div>
  </StoreProvider>
)

const fonts = ['Inter', 'Lora', 'Manrope'].map((name) => ({ id: name, label: name }))

const inputs = ({ builder, state }: BuilderRenderContext) => {
  // Spread into an input, a handle gives it value and setValue. A default applies until the first
  // write; after that a stored false for 'on' stays false, since only null and undefined fall
  // back.
  const [name, text, size, weight, font, on] = [
    state('name', 'Summer'),
    state('text', 'Two lines\nof text'),
    state('size', 24),
    state('weight', 40),
    state('font', fonts[0]),
    state('on', true),
  ]
  builder.Section('inputs', {
    title: 'block.text',
    children() {
      builder.TextInput('name', { inputLabel: 'Name', ...name })
      builder.NumberInput('size', { inputLabel: 'Size', min: 1, max: 200, showStepper: true, ...size })
      builder.Slider('weight', { inputLabel: 'Weight', min: 0, max: 100, ...weight })
      builder.Select('font', { inputLabel: 'Font', values: fonts, ...font })
      builder.Checkbox('on', { inputLabel: 'common.on', ...on })
      builder.TextArea('text', {
        inputLabel: 'Content',
        ...text,
        suffix: { icon: '@zelvan/Reset', tooltip: 'common.reset', onClick: () => text.setValue('') },
      })
    },
  })
  // Ids must differ across the whole run, not just within a section, because nesting doesn't reset
  // the used ones.
  builder.Section('buttons', {
    title: 'Buttons',
    children() {
      builder.Button('apply', { label: 'Apply', color: 'accent' })
      builder.ButtonGroup('align', {
        inputLabel: 'Align',
        children() {
          builder.Button('left', { icon: '@zelvan/TextAlignLeft', isActive: true, tooltip: 'Left' })
          builder.Button('center', { icon: '@zelvan/TextAlignCenter', tooltip: 'Centre' })
        },
        suffix: {},
      })
      builder.Dropdown('more', {
        inputLabel: 'More',
        label: 'Options',
        children: () => builder.Button('one', { label: 'One' }),
        suffix: { icon: '@zelvan/Info' },
      })
    },
  })
}

const rest = ({ builder, experimental, state }: BuilderRenderContext) => {
  // 'in' has to equal one of the tab ids below, which are the labels in lower case: In gives in.
  const [tab, prompt] = [state('tab', 'in'), state('prompt', '')]
  builder.Heading('heading', { content: 'A heading' })
  builder.Text('text', { content: 'A paragraph that says what this is about, in more than one line.' })
  builder.Section('tabs', {
    children() {
      builder.Tabs('animation', {
        ...tab,
        tabs: ['In', 'Loop', 'Out'].map((label) => ({
          id: label.toLowerCase(),
          label,
          // The ids become In-text, Loop-text and Out-text; a bare 'text' is already taken by the
          // paragraph above.
          children: () => builder.Text(`${label}-text`, { content: `What ${label} shows`, align: 'center' }),
        })),
      })
      builder.MediaPreview('preview', {
        size: 'small',
        preview: { type: 'color', color: '#4466ee' },
        action: { label: 'Change', icon: '@zelvan/Replace' },
      })
      experimental.builder.Popover('popover', { inputLabel: 'Popover', label: 'Open', children: [] })
      builder.PromptInput('prompt', {
        inputLabel: 'Describe it',
        placeholder: 'A lighthouse at dusk',
        ...prompt,
        attachments: { items: [], addLabel: 'Add a picture', onAdd() {} },
      })
      builder.Spinner('spinner', { label: 'Loading' })
    },
  })
}

export default {
  part: 'Builders',
  states: { bar: <Bar />, inputs: <Panel declare={inputs} />, 'everything else': <Panel declare={rest} /> },
} satisfies Specimens
