/*
 * Lists the floating action button in its normal, small and disabled states for the specimen
 * tools. One icon element serves all three, which works because React elements are immutable.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { Icon } from '../icon'
import { FloatingActionButton } from '.'

const play = <Icon icon="@zelvan/Play" />

export default {
  part: 'FloatingActionButton',
  states: {
    normal: <FloatingActionButton aria-label="Play">{play}</FloatingActionButton>,
    small: (
      <FloatingActionButton aria-label="Play" size="small">
        {play}
      </FloatingActionButton>
    ),
    disabled: (
      <FloatingActionButton aria-label="Play" disabled>
        {play}
      </FloatingActionButton>
    ),
  },
} satisfies Specimens
