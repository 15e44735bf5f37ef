import { around, smooth } from './paths'

const pen = (path: string, color: string, width = 6) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/** Quick marks of a felt pen on a canvas of 120. */
export const doodles: Readonly<Record<string, string>> = {
  'arrow-curve': pen('M14 92C22 44 56 22 100 30M82 14L102 30L86 50', '#ff5c3d', 7),
  'arrow-loop': pen(
    'M10 74C34 88 66 84 70 58C73 38 48 34 46 54C44 80 84 84 106 46M88 44L107 44L110 64',
    '#2f5bea',
    6.5,
  ),
  underline: pen('M10 56C40 44 80 42 110 48C78 52 46 58 28 68C54 62 82 62 100 66', '#ffb020', 7),
  circle: pen('M86 22C52 6 14 26 12 60C10 94 52 112 86 98C118 84 116 34 78 18C66 13 50 14 38 20', '#ef2f4b', 5.5),
  star: pen('M60 12L74 48L110 48L82 70L94 106L60 84L28 106L38 70L10 48L48 47Z', '#ffb020', 6.5),
  heart: pen('M60 102C24 76 10 58 12 38C14 18 44 12 60 38C74 12 108 16 108 42C108 64 86 84 58 104', '#ef2f4b', 7),
  sparkle: pen('M60 14V44M60 76V106M14 60H44M76 60H106M30 30L42 42M90 30L78 42M30 90L42 78M90 90L78 78', '#7c5cff', 7),
  bolt: pen('M70 10L28 66H58L48 110L94 50H62Z', '#ffb020', 7),
  crown: pen('M16 92L10 34L38 58L60 20L82 58L110 34L104 92ZM18 104H102', '#f59a00', 7),
  flower:
    pen(smooth(around(20, (turn) => 34 + 14 * Math.cos(turn * 10 * Math.PI), [60, 60])), '#ff6fa8', 6) +
    pen(smooth(around(8, () => 10, [60, 60])), '#ffb020', 6),
  spiral: pen(
    smooth(
      Array.from({ length: 34 }, (_, index) => {
        const angle = index * 0.55
        return [60 + angle * 2.6 * Math.cos(angle), 60 + angle * 2.6 * Math.sin(angle)] as const
      }),
      false,
    ),
    '#0f8a6d',
    6,
  ),
  speech: pen(
    'M18 22C46 12 84 14 102 24C112 40 110 64 100 76C84 84 66 86 52 84L26 106L32 80C20 74 12 66 12 50C12 38 14 30 18 22ZM38 50H40M60 50H62M82 50H84',
    '#2f5bea',
    6.5,
  ),
}
