/*
 * Lists the swatch parts in named states, each a ready element. The wide buttons go through
 * `Wide`, which gives them a common width and name, and the others are drawn directly. Together
 * they cover the forms a preview colour can take: hex text, channels, a gradient, a list or
 * nothing.
 */
import type { Specimens } from 'tools/parts/Specimens'
import {
  ColorField,
  ColorFieldButton,
  ColorPreviewButton,
  type ColorPreviewButtonProps,
  ColorPreviewField,
  ColorPreviewFieldButton,
} from '.'

/**
 * The props are spread after `aria-label`, so a state can give a name of its own.
 */
const Wide = (props: ColorPreviewButtonProps) => (
  <div style={{ width: 120 }}>
    <ColorPreviewButton aria-label="Fill" {...props} />
  </div>
)
/**
 * Channels run from 0 to 1, so this one is labelled #FF8000.
 */
const orange = { r: 1, g: 0.5, b: 0, a: 1 }
/**
 * With an alpha of 0.25 the checks show through, and the colour of the letters depends on the
 * theme's ground.
 */
const sheer = { r: 0.2, g: 0.4, b: 1, a: 0.25 }
/**
 * A gradient has no hex code, so its swatch bears letters only where a custom label is passed.
 */
const gradient = 'linear-gradient(to right, #ff5f6d, #ffc371, #2b5876)'

/**
 * `none` passes no colour and so gets the red backdrop, while `mixed` passes three and so has no
 * label. `satisfies` checks the shape without widening the type of the object.
 */
export default {
  part: 'Swatches',
  states: {
    light: <Wide previewColor="#FFE9A8" />,
    dark: <Wide previewColor={{ r: 0.1, g: 0.15, b: 0.4, a: 1 }} />,
    sheer: <Wide previewColor={sheer} />,
    none: <Wide />,
    mixed: <Wide previewColor={[orange, '#12a45b', '#3355ff']} />,
    gradient: <Wide previewColor={gradient} customPreviewLabel="Linear" invertedLabel />,
    open: <Wide previewColor="#f04b5a" isOpen />,
    'spot colour': <Wide previewColor="#f26b21" customPreviewLabel="Signal Orange 21 C" />,
    'without label': <Wide previewColor="#f04b5a" hidePreviewLabel hideChevron />,
    disabled: <Wide previewColor="#f04b5a" isDisabled />,
    'in a bar': <ColorPreviewFieldButton previewColor={orange}>Fill</ColorPreviewFieldButton>,
    'in a bar, sheer': <ColorPreviewFieldButton previewColor={sheer}>Fill</ColorPreviewFieldButton>,
    ring: (
      <ColorPreviewFieldButton previewColor="#12a45b" donutHole>
        Stroke
      </ColorPreviewFieldButton>
    ),
    'switched off': (
      <ColorPreviewFieldButton previewColor="#12a45b" strikeThrough isDisabled>
        Stroke
      </ColorPreviewFieldButton>
    ),
    'none, in a bar': <ColorPreviewFieldButton>Shadow</ColorPreviewFieldButton>,
    'swatch only': <ColorPreviewFieldButton previewColor={[orange, '#3355ff']} hideLabel aria-label="Fill" />,
    spot: <ColorField color="#9b67cc" />,
    'spot, to press': <ColorFieldButton color="#9b67cc" aria-label="Amethyst" />,
    'to try': (
      <div style={{ width: 120 }}>
        <ColorPreviewField name="accent" aria-label="Accent colour" previewColor="#3355FF">
          The picker
        </ColorPreviewField>
      </div>
    ),
  },
} satisfies Specimens
