/** A phone's body without its screen: it lies over what is shown there, with a border that covers the corners. */

interface Finish {
  readonly body: string
  readonly rim: string
  readonly gleam: string
  readonly lens: string
}

const finishes: Readonly<Record<'dark' | 'light', Finish>> = {
  dark: { body: '#1b211f', rim: '#4a534f', gleam: '#77817c', lens: '#0b0f0d' },
  light: { body: '#e4e7e1', rim: '#b6bcb4', gleam: '#ffffff', lens: '#2b3330' },
}

/**
 * A rectangle with round corners, traced clockwise from the top left and closed, so that two can
 * be joined in one path.
 */
const rounded = (inset: number, top: number, radius: number): string => {
  // Measured from the edges of the 896 by 1708 picture: an inset of 34 and a top of 38 span 34 to
  // 862 across and 38 to 1670 down.
  const [left, right, bottom] = [inset, 896 - inset, 1708 - top]
  const corner = (x: number, y: number) => `A${radius} ${radius} 0 0 1 ${x} ${y}`
  return `M${left + radius} ${top}H${right - radius}${corner(right, top + radius)}V${bottom - radius}${corner(right - radius, bottom)}H${left + radius}${corner(left, bottom - radius)}V${top + radius}${corner(left + radius, top)}Z`
}

/**
 * With `evenodd` the inner outline becomes a hole, which leaves the screen clear; rim and body
 * must share it. The body covers all but 6 units of the rim, and the gleam runs along the middle
 * of those. Their corners share a centre: 5 + 90, 8 + 87 and 11 + 84 are all 95.
 */
const phone = ({ body, rim, gleam, lens }: Finish): string =>
  [
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 896 1708" width="896" height="1708">',
    `<path fill="${rim}" d="M0 372a4 4 0 0 1 4-4h8v96H4a4 4 0 0 1-4-4ZM0 506a4 4 0 0 1 4-4h8v96H4a4 4 0 0 1-4-4ZM884 420h8a4 4 0 0 1 4 4v152a4 4 0 0 1-4 4h-8Z"/>`,
    `<path fill="${rim}" fill-rule="evenodd" d="${rounded(5, 4, 90)}${rounded(34, 38, 58)}"/>`,
    `<path fill="${body}" fill-rule="evenodd" d="${rounded(11, 10, 84)}${rounded(34, 38, 58)}"/>`,
    `<path fill="none" stroke="${gleam}" stroke-width="1.5" stroke-opacity=".7" d="${rounded(8, 7, 87)}"/>`,
    `<circle cx="448" cy="80" r="17" fill="${lens}"/><circle cx="448" cy="80" r="7" fill="#26424f"/><circle cx="445" cy="77" r="2.5" fill="#a9c4cf"/>`,
    '</svg>\n',
  ].join('')

export const phones: Readonly<Record<string, string>> = {
  'mockup-light': phone(finishes.light),
  'mockup-dark': phone(finishes.dark),
}
