import { Strong } from '#/components/text';

/** The name of a flexible fare: what makes it flexible stands out. Within a `Text`. */
export const FlexName = ({ name }: { name: string }) => {
  const end = name.lastIndexOf(' ') + 1;
  return (
    <>
      {name.slice(0, end)}
      <Strong tone="good">{name.slice(end)}</Strong>
    </>
  );
};
