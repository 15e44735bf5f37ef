/*
 * Draws the tokens of a turn's requests as stacked bands over one axis, with a row of buttons on
 * top for pointing and choosing, and a visually hidden table that gives the same figures as text.
 * The scale comes from tokenChartColumns; the selection belongs to the caller and is changed
 * through onSelect, while the hovered column is state of the chart itself. Bands, dots, grid lines
 * and labels line up because they are all placed by the same column count and the same top of the
 * axis.
 */
import { paired } from 'basics/lists'
import { type KeyboardEvent, useEffect, useMemo, useRef, useState } from 'react'
import type { UsageRow } from '../viewer/messages/viewerMessages'
import { axisTicks, type ChartScale, contextPartLabels, contextParts, tokenChartColumns } from './tokenChart'
import { kiloLabel, usageNumberFormat } from './usageFormats'
import './usage.css'

interface Properties {
  readonly requests: readonly UsageRow[]
  /**
   * Zero-based place in requests. It has to lie within them, since the selected button is the one
   * that Tab can reach.
   */
  readonly selected: number
  readonly onSelect: (index: number) => void
  readonly turn: number
}

type Column = ChartScale['columns'][number]

/** What every request of a turn sent to the model, one beside the other. */
export function TokenChart({ requests, selected, onSelect, turn }: Properties) {
  // Rests on the identity of requests: a new array with the same rows still gives new columns,
  // which recomputes the heights and runs the scrolling effect in ColumnButtons again.
  const chart = useMemo(() => tokenChartColumns(requests), [requests])
  // Set by pointer and by focus alike. It can outlast a change of requests and then point past the
  // last column, so the tooltip checks that the column exists.
  const [hovered, setHovered] = useState<number>()
  const { columns, top, ticks, limit } = chart
  const count = columns.length
  // Keeps the order of contextParts, which is the order of stacking from the bottom up. A part
  // stays when a column merely has its segment, even with zero tokens.
  const parts = useMemo(
    () => contextParts.filter((part) => columns.some(({ segments }) => segments.some(({ key }) => key === part))),
    [columns],
  )
  // Read as heights[part][column], each value including the parts below. Rules 1500, tools 500 and
  // conversation 2000 give 1500, 2000 and 4000, so the lower edge of a band is the entry before
  // it, or zero for the first.
  const heights = useMemo(
    () => parts.map((_, place) => columns.map((column) => heightUpTo(column, parts, place))),
    [columns, parts],
  )
  const sent = `Tokens sent with each request of turn ${turn}`
  // The middle of a column: the first of four lies at 12.5%. Band adds the same half to its x
  // values, so both must change together.
  const leftOf = (index: number) => `${((index + 0.5) / count) * 100}%`
  // The top is never less than one step of the axis, and a step is at least 1, so this can't
  // divide by zero.
  const bottomOf = (value: number) => `${(value / top) * 100}%`

  return (
    <fieldset className="flow-overview">
      <legend>
        Context across turn {turn} · {count} requests
      </legend>
      <div className="flow-overview-chart">
        <div className="flow-overview-axis" aria-hidden="true">
          {ticks.map((tick) => (
            <span key={tick} style={{ bottom: bottomOf(tick) }}>
              {kiloLabel(tick)}
            </span>
          ))}
        </div>
        <div className="flow-overview-scroll">
          <div className="flow-overview-inner" style={{ minWidth: count * 12 }}>
            <div className="flow-overview-plot">
              <div aria-hidden="true">
                {ticks.map((tick) => (
                  <i key={tick} className="flow-overview-grid" style={{ bottom: bottomOf(tick) }} />
                ))}
                <svg viewBox={`0 0 ${count} ${top}`} preserveAspectRatio="none" aria-hidden="true">
                  {paired(parts, heights).map(([part, upper], place) => (
                    <Band
                      key={part}
                      part={part}
                      top={top}
                      upper={upper}
                      lower={heights[place - 1] ?? columns.map(() => 0)}
                    />
                  ))}
                </svg>
                {limit && (
                  <span className="flow-overview-limit" style={{ bottom: bottomOf(limit) }}>
                    Context window · {kiloLabel(limit)}
                  </span>
                )}
                {[...new Set([selected, hovered ?? selected])].map((index) => {
                  // Missing when the index lies outside the columns; the rule is then drawn
                  // without dots.
                  const column = columns[index]
                  return (
                    <div
                      key={index}
                      className="flow-overview-rule"
                      data-kind={index === selected ? 'selected' : 'active'}
                      style={{ left: leftOf(index) }}
                    >
                      {parts.map(
                        (part, place) =>
                          column?.segments.some(({ key, tokens }) => key === part && tokens > 0) && (
                            <i
                              key={part}
                              className="flow-overview-dot"
                              data-key={part}
                              style={{ bottom: bottomOf(heightUpTo(column, parts, place)) }}
                            />
                          ),
                      )}
                    </div>
                  )
                })}
              </div>
              <ColumnButtons
                label={sent}
                columns={columns}
                selected={selected}
                onSelect={onSelect}
                onHover={setHovered}
              />
            </div>
            <div className="flow-overview-numbers" aria-hidden="true">
              {axisTicks(count).map((index) => (
                <span key={index} style={{ left: leftOf(index) }}>
                  {index + 1}
                </span>
              ))}
            </div>
          </div>
        </div>
        {hovered !== undefined && columns[hovered] && (
          <div className="flow-overview-tooltip" data-side={hovered < count / 2 ? 'end' : 'start'}>
            {linesOf(columns[hovered], hovered, count).map((line, place) =>
              place === 0 ? <strong key={line}>{line}</strong> : <span key={line}>{line}</span>,
            )}
          </div>
        )}
      </div>
      <ul className="flow-overview-legend">
        {parts.map((part) => (
          <li key={part} data-key={part}>
            {contextPartLabels[part]}
          </li>
        ))}
      </ul>
      <TokenTable caption={sent} columns={columns} />
    </fieldset>
  )
}

/** How high a part reaches in a column with those below it. */
const heightUpTo = ({ segments }: Column, parts: readonly string[], place: number): number =>
  segments.reduce((sum, { key, tokens }) => (parts.indexOf(key) <= place ? sum + tokens : sum), 0)

interface BandProperties {
  readonly part: string
  readonly top: number
  readonly upper: readonly number[]
  readonly lower: readonly number[]
}

/**
 * One part as a filled area with a line along its upper edge. The lower edge is walked backwards,
 * so that the outline runs around the area instead of crossing itself.
 */
function Band({ part, top, upper, lower }: BandProperties) {
  // SVG counts y from the top down, hence the subtraction: 1500 tokens in the first column under a
  // top of 4000 become "0.5,2500".
  const along = (values: readonly number[]) => values.map((value, index) => `${index + 0.5},${top - value}`)
  const line = along(upper).join(' ')
  return (
    <g className="flow-overview-band" data-key={part}>
      <polygon points={[line, ...along(lower).reverse()].join(' ')} />
      <polyline className="flow-overview-casing" points={line} />
      <polyline points={line} />
    </g>
  )
}

/**
 * The total has to come first, as the tooltip sets the first line in bold. The lines also serve as
 * React keys there, and joined by commas they name the column's button. A column without segments
 * gives just its total of 0 tokens.
 */
const linesOf = ({ total, segments }: Column, index: number, count: number): readonly string[] => [
  `Request ${index + 1} of ${count}: ${usageNumberFormat.format(total)} tokens`,
  ...segments.map(({ label, tokens }) => `${label} ${usageNumberFormat.format(tokens)}`),
]

interface ButtonProperties {
  readonly label: string
  readonly columns: readonly Column[]
  readonly selected: number
  readonly onSelect: (index: number) => void
  /**
   * Gets undefined when the pointer or the focus leaves a button.
   */
  readonly onHover: (index: number | undefined) => void
}

/** Lie over the columns and can't be seen. */
function ColumnButtons({ label, columns, selected, onSelect, onHover }: ButtonProperties) {
  const group = useRef<HTMLDivElement>(null)
  // Finds a button by its place among the children, so the group may hold nothing but the buttons,
  // in the order of the columns.
  const buttonAt = (index: number) => group.current?.children[index] as HTMLElement | undefined
  // Brings the selected column into view at the start and after each change, also one made from
  // outside. With "nearest" nothing scrolls when it can be seen already.
  useEffect(() => {
    group.current?.children[selected]?.scrollIntoView({ block: 'nearest', inline: 'nearest' })
  }, [selected, columns])
  const moveByKey = (event: KeyboardEvent) => {
    // Other keys add 0 and end at the next line, as does a step beyond either end, where no column
    // is found. The browser's own handling of the key is left alone in these cases.
    const next = selected + ({ ArrowRight: 1, ArrowLeft: -1 }[event.key] ?? 0)
    if (next === selected || !columns[next]) return
    event.preventDefault()
    onSelect(next)
    // Focus has to follow the selection, as the buttons form a single Tab stop. It also fires
    // onFocus, which moves the tooltip along.
    buttonAt(next)?.focus()
  }
  return (
    // biome-ignore lint/a11y/useSemanticElements: it lies within a fieldset already, and over a picture
    <div className="flow-overview-columns" role="group" aria-label={label} ref={group} onKeyDown={moveByKey}>
      {columns.map((column, index) => (
        <button
          key={index}
          type="button"
          aria-label={linesOf(column, index, columns.length).join(', ')}
          aria-pressed={index === selected}
          tabIndex={index === selected ? 0 : -1}
          onClick={() => onSelect(index)}
          onPointerEnter={() => onHover(index)}
          onPointerLeave={() => onHover(undefined)}
          onFocus={() => onHover(index)}
          onBlur={() => onHover(undefined)}
        />
      ))}
    </div>
  )
}

/** The chart for those who can't see it. */
function TokenTable({ caption, columns }: { readonly caption: string; readonly columns: readonly Column[] }) {
  // A request without tokens has no segments, so the headings come from the first column that has
  // some. If none has, the two fixed headings remain.
  const named = columns.find(({ segments }) => segments.length > 0)?.segments ?? []
  return (
    <table className="visually-hidden">
      <caption>{caption}</caption>
      <thead>
        <tr>
          <th>Request</th>
          <th>Tokens sent</th>
          {named.map(({ key, label }) => (
            <th key={key}>{label}</th>
          ))}
        </tr>
      </thead>
      <tbody>
        {columns.map(({ total, segments }, index) => (
          <tr key={index}>
            <th>{index + 1}</th>
            <td>{usageNumberFormat.format(total)}</td>
            {segments.map(({ key, tokens }) => (
              <td key={key}>{usageNumberFormat.format(tokens)}</td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  )
}
