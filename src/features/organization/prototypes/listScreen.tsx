/*
 * Turns an outline of an id, a card and its searched texts into a list component. The outline is
 * fixed when listScreen is called; the records and the handlers for adding and pressing come as
 * props. ListWrapper gets both and draws the list.
 */
import type { ComponentType } from "react";
import { ScrollView } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { ListWrapper } from "#/components/lists/ListWrapper";
import type { SearchedTexts } from "#/components/lists/matchesSearch";
import { useLocalized } from "#/core/hooks/useLocalized";

interface ListOutline<Item> {
  id: string;
  CardComponent: ComponentType<ResourceCardProps<Item>>;
  /** What is read on the cards. */
  texts: SearchedTexts<Item>;
  /** Scrolls as a whole. */
  bare?: boolean;
}

interface ListScreenProps<Item> {
  data: readonly Item[];
  onAdd?: () => void;
  onDetail: (item: Item) => void;
}

/** A list in outline: the records' cards, and what its page does when one is pressed or added. */
export const listScreen =
  <Item extends object>(outline: ListOutline<Item>) =>
  (props: ListScreenProps<Item>) => <ListScreen {...outline} {...props} />;

function ListScreen<Item extends object>({
  id,
  CardComponent,
  texts,
  bare = false,
  data,
  onAdd,
  onDetail,
}: ListOutline<Item> & ListScreenProps<Item>) {
  // Makes the texts fit for searching in the user's language before ListWrapper gets them.
  const searchedTexts = useLocalized(texts);
  const list = (
    <ListWrapper
      id={id}
      searchable
      data={data}
      searchedTexts={searchedTexts}
      onAdd={onAdd}
      onDetail={onDetail}
      CardComponent={CardComponent}
      fields={[]}
    />
  );
  // The list is the same in both cases and just its surroundings differ. A bare one scrolls with
  // padding and has no element with the -container id.
  return bare ? (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ padding: space.md }}>
      {list}
    </ScrollView>
  ) : (
    <Container id={`${id}-container`}>{list}</Container>
  );
}
