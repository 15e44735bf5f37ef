/*
 * Shows button groups and segmented groups in the arrangements that their styles have to handle:
 * both directions, separators, colors and equal widths. `SegmentedGroup` is used directly where a
 * state needs `equalWidth` or `variant`, which `ButtonGroup` does not pass on.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { Separator } from '../layout'
import { ButtonGroup, SegmentedGroup } from '.'

/**
 * Shared by the horizontal and the vertical state. The middle button is the active one, so it is
 * seen with an inactive neighbour on either side.
 */
const alignments = ['TextAlignLeft', 'TextAlignCenter', 'TextAlignRight'].map((name) => (
  <Button key={name} icon={`@zelvan/${name}`} isActive={name === 'TextAlignCenter'} aria-label={name} />
))

/**
 * The separators stand at both ends and twice in a row on purpose, to show how the group draws
 * them there. The box of 200 pixels gives the equal widths a fixed room to divide.
 */
export default {
  part: 'Groups',
  states: {
    buttons: <ButtonGroup>{alignments}</ButtonGroup>,
    upright: <ButtonGroup orientation="vertical">{alignments}</ButtonGroup>,
    'with separators': (
      <SegmentedGroup>
        <Separator orientation="vertical" />
        <Button variant="plain">Crop</Button>
        <Separator orientation="vertical" />
        <Separator orientation="vertical" />
        <Button variant="plain">Replace</Button>
        <Button variant="plain" icon="@zelvan/MoreOptionsHorizontal" aria-label="More" />
        <Separator orientation="vertical" />
      </SegmentedGroup>
    ),
    accent: (
      <ButtonGroup color="accent">
        <Button color="accent">Export</Button>
        <Button color="accent" icon="@zelvan/ChevronDown" aria-label="As" />
      </ButtonGroup>
    ),
    danger: (
      <ButtonGroup color="danger">
        <Button color="danger">Delete</Button>
        <Button color="danger" icon="@zelvan/ChevronDown" aria-label="What" />
      </ButtonGroup>
    ),
    'equal widths': (
      <div style={{ width: 200 }}>
        <SegmentedGroup equalWidth variant="plain">
          <Button centered>On</Button>
          <Button centered isActive>
            Automatic
          </Button>
          <Button centered>Off</Button>
        </SegmentedGroup>
      </div>
    ),
  },
} satisfies Specimens
