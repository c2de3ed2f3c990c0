/** Whether a link's id can be one: the server's hold no signs that mean something in an address. */
export const isChatId = (id: string | undefined): id is string =>
  id !== undefined && !/^\.*$|[/\\?#%]/.test(id);
