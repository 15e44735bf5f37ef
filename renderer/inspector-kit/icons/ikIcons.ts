/** One outline on the 24-unit grid. `evenOdd` cuts out what lies inside another part of the same path. */
export interface IconPath {
  readonly d: string
  readonly evenOdd?: boolean
}

export const ikIcons = {
  Cross: [
    {
      d: 'M6.76 5.34 12 10.59l5.24-5.25 1.42 1.42L13.41 12l5.25 5.24-1.42 1.42L12 13.41l-5.24 5.25-1.42-1.42L10.59 12 5.34 6.76z',
      evenOdd: true,
    },
  ],
  Upload: [
    { d: 'M12 3.34 17.16 8.5l-1.42 1.41L13 7.17V15.5h-2V7.17L8.26 9.91 6.84 8.5z' },
    {
      d: 'M4 14h2v3.5c0 .28.22.5.5.5h11c.28 0 .5-.22.5-.5V14h2v3.5a2.5 2.5 0 0 1-2.5 2.5h-11A2.5 2.5 0 0 1 4 17.5z',
      evenOdd: true,
    },
  ],
} satisfies Readonly<Record<string, readonly IconPath[]>>

export type IkIconName = keyof typeof ikIcons
