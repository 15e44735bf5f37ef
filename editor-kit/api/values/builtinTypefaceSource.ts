/** The typeface that the engine brings along, as the content file of an asset source. */
export const builtinTypefaceSource = JSON.stringify({
  version: '6.0.0',
  id: 'zv.zelvan.typeface.builtin',
  assets: [
    {
      id: 'zv.zelvan.typeface.builtin.inter',
      label: { en: 'Inter' },
      payload: {
        typeface: {
          name: 'Inter',
          fonts: [
            {
              uri: 'bundle://zv.zelvan.trelvo/fonts/zelvan_font_inter_semibold.otf',
              subFamily: 'Semi Bold',
              weight: 'semiBold',
              style: 'normal',
            },
          ],
        },
      },
    },
  ],
})
