const symbol = (name: string, content: string) =>
  `<symbol id="@brisel/${name}" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round">${content}</symbol>`

export const navigationIcons = `<svg xmlns="http://www.w3.org/2000/svg">${[
  symbol('Present', '<path d="M7 4.5v15l12-7.5z"/>'),
  symbol(
    'Folder',
    '<path d="M3.5 7.5v10a2 2 0 0 0 2 2h13a2 2 0 0 0 2-2v-8a2 2 0 0 0-2-2H12l-2.5-2.5h-4a2 2 0 0 0-2 2Z"/>',
  ),
].join('')}</svg>`
