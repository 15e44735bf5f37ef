/*
 * Lists the bar and the ring in their typical states, with a known share and with an unknown
 * length, under the names they are shown by.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { CircularProgress, Progress } from '.'

/**
 * Gives the bar a width to fill; the ring gets its own by style.
 */
const wide = { paddingTop: 8, width: 140 }
const ring = { width: 40 }

export default {
  part: 'Progress',
  states: {
    'bar, 40 %': (
      <div style={wide}>
        <Progress value={40} />
      </div>
    ),
    'bar, full': (
      <div style={wide}>
        <Progress value={3} max={3} />
      </div>
    ),
    'bar, unknown length': (
      <div style={wide}>
        <Progress variant={Progress.Variant.Indeterminate} />
      </div>
    ),
    ring: <CircularProgress style={ring} />,
    'ring, 75 %': <CircularProgress variant="determinate" value={75} label="75%" style={ring} />,
  },
} satisfies Specimens
