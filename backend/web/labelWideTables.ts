const MAX_PLAIN_COLUMNS = 2;

const nameCells = (table: string, names: readonly string[]): string =>
  table.replace(/<tr>.*?<\/tr>/gs, (row) => {
    let column = 0;
    return row.replace(/<td/g, () => `<td data-of="${names[column++] ?? ''}"`);
  });

/**
 * Adds the column name to each cell of a wide table. Phones show its rows as cards, without a
 * header.
 */
export const labelWideTables = (html: string): string =>
  html.replace(/<table>.*?<\/table>/gs, (table) => {
    const names = [...table.matchAll(/<th[^>]*>(.*?)<\/th>/gs)].map(([, name = '']) =>
      name.replace(/<[^>]*>|"/g, ''),
    );
    return names.length > MAX_PLAIN_COLUMNS
      ? nameCells(table, names).replace('<table>', '<table class="wide">')
      : table;
  });
