/** What a stored file is called: the end of its address. */
export function fileNameOf(path: string) {
  const address = path.slice(path.lastIndexOf('//') + (path.includes('//') ? 2 : 0));
  const name = address.split('.').slice(-2).join('.');
  return name.slice(name.lastIndexOf('/') + 1);
}

export const isPdf = (path: string) => path.slice(path.lastIndexOf('.') + 1) === 'pdf';
