/*
 * Shows the masonry grid with nine numbered cards of mixed heights in three columns, so their
 * order and packing can be seen.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { MasonryGrid } from '.'

const card = {
  border: '1px solid var(--ozm-stroke-contrast-2)',
  borderRadius: 4,
  boxSizing: 'border-box',
  height: '100%',
  padding: 4,
} as const
/**
 * Each height is also its item's key, so no two may be equal.
 */
const heights = [50, 96, 64, 130, 40, 70, 88, 52, 61]

export default {
  part: 'MasonryGrid',
  states: {
    'three columns': (
      <MasonryGrid width={332} columnCount={3}>
        {({ columnWidth, gap }) =>
          heights.map((height, position) => (
            <MasonryGrid.Item key={height} height={height} width={columnWidth} gap={gap}>
              <div style={card}>{position + 1}</div>
            </MasonryGrid.Item>
          ))
        }
      </MasonryGrid>
    ),
  },
} satisfies Specimens
